/*
 * Registers the game's fonts and links them so that a missing letter is looked up in the next one:
 * heading, text, other scripts, then the joined Chinese, Japanese and Korean font.
 * LocalizationManager later changes the last link.
 */
using Engine.Content;
using Tilewind.Content;

namespace Tilewind.Ui.Localization;

/// <summary>Loads the fonts of all languages.</summary>
public static class GameFonts
{
    /// <summary>Letters that the text font lacks come from a font of other scripts, which changes with the language.</summary>
    public static void Load(ContentFolder content)
    {
        List<Font> scripts = [.. CjkFont.Scripts.Select(name => Find(content, name)).OfType<Font>()];
        // Without a text font the first script font takes its place; with neither, Load ends and
        // sets no body or heading font.
        Font? text = Find(content, "text") ?? scripts.FirstOrDefault();
        if (text is null)
            return;

        // Without an emoji font this one reuses the face of the text font, because it is needed as
        // the host of fallbacks.
        Font others = new(LocalizationManager.DifferentSymbolLanguagesFileName, (Find(content, "emoji") ?? text).Face);
        if (CjkFont.Join(LocalizationManager.CjkStaticInitialFontFileName, scripts) is { } initial)
        {
            Fonts.Add(initial);
            others.AddFallback(initial);
        }

        Fonts.Add(others);
        text.AddFallback(others);
        Fonts.Body = text;
        if (Find(content, "heading") is not { } heading)
            return;

        heading.AddFallback(text);
        Fonts.Heading = heading;
    }

    /// <summary>
    /// Registers the font under its name as well as returning it; gives null when the folder has no
    /// such file.
    /// </summary>
    private static Font? Find(ContentFolder content, string name)
    {
        if (content.FindFont(name) is not { } file)
            return null;

        var font = new Font(name, new FontFile(name, () => File.ReadAllBytes(file)));
        Fonts.Add(font);
        return font;
    }
}
