import { StyleSheet } from 'react-native';

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: 32 },
  sections: { gap: 20, paddingTop: 12 },
  info: { marginTop: 4 },
  button: { marginTop: 40, marginHorizontal: 20, marginBottom: 20 },
});

/** The settings and styles that both forms of a company's verification share. */
export const formLook = {
  page: { needExtraTabBarHeight: false, enableResetScrollToCoords: true, contentContainerStyle: styles.page },
  form: {
    formWrapperStyle: styles.sections,
    infoViewStyle: styles.info,
    submitButtonContainerStyle: styles.button,
  },
};
