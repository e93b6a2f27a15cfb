namespace Tilewind.Ui.Localization;

/// <summary>The small font of Chinese, Japanese and Korean letters. The program makes it at its start.</summary>
[DataAsset(LocalizationManager.CjkStaticInitialFontFileName)]
internal static class CjkInitialFont
{
    public static Font? Build() => Fonts.Find(LocalizationManager.CjkStaticInitialFontFileName);
}
