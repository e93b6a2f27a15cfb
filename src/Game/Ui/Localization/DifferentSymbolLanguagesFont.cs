namespace Tilewind.Ui.Localization;

/// <summary>The font in which all texts find the letters of other scripts. The program makes it at its start.</summary>
[DataAsset(LocalizationManager.DifferentSymbolLanguagesFileName)]
internal static class DifferentSymbolLanguagesFont
{
    public static Font? Build() => Fonts.Find(LocalizationManager.DifferentSymbolLanguagesFileName);
}
