namespace Tilewind.Ui.Localization;

/// <summary>No language needs a font of its own: the fonts ask each other for letters that they lack.</summary>
[Template(LocalizedText.DEFAULT_LANGUAGE_FONT_PREFAB)]
internal static class LocalizedFontDefaultTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject holder = ui.Root();
        holder.Add<LocalizedFontDefault>();
        return holder;
    }
}
