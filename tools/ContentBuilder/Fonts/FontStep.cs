/*
 * Puts a font beside the program for each entry of fonts.json, under the name of that entry. Run
 * lists the font files and their licences, has the packages restored and copies both out. If the
 * restore returns a reason instead of null, it warns and looks for a bold system font for each
 * entry by its sample letter, without writing a licence.
 */
using SkiaSharp;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Fonts;

/// <summary>Copies the fonts used out of their packages; where these cannot be restored, a font of the system serves.</summary>
public sealed class FontStep(ContentFolders folders, IReadOnlyCollection<string> inputs) : BuildStep
{
    private const string Folder = "fonts";
    private const string LicenceName = "LICENSE_FONT";

    public override string Name => "fonts";

    public override IReadOnlyCollection<string> Inputs => inputs;

    public override void Run(StepOutput output)
    {
        string source = Path.Combine(folders.Source, Folder);
        var fonts = ContentJson.Read<Dictionary<string, FontRow>>(Path.Combine(source, "fonts.json"));
        var packages = new NpmPackages(source, Path.Combine(folders.Output, Folder), "@expo-google-fonts");
        // Fonts from one package share its licence, so Distinct keeps that file from being listed
        // twice.
        var files = fonts.Values.SelectMany(font => new[] { font.File, LicenceOf(font) }).Distinct().ToList();

        if (packages.Restore(files) is { } reason)
        {
            output.Warn($"The fonts of the system are used, as their packages cannot be restored: {reason}");
            foreach (var (name, font) in fonts)
                CopyFromSystem(output, name, font);
            return;
        }

        foreach (var (name, font) in fonts)
        {
            output.Write(OutputPath(name, ".ttf"), File.ReadAllBytes(packages.FullPath(font.File)));
            output.Write(OutputPath(name, ".licence.txt"), File.ReadAllBytes(packages.FullPath(LicenceOf(font))));
        }
    }

    /// <summary>
    /// The package is the first part of the path: "some-font/bold/a.ttf" gives
    /// "some-font/LICENSE_FONT".
    /// </summary>
    private static string LicenceOf(FontRow font) => $"{font.File.Split('/')[0]}/{LicenceName}";

    private static void CopyFromSystem(StepOutput output, string name, FontRow font)
    {
        // Reads the first code point alone, with a surrogate pair as one letter; an empty sample
        // throws.
        int letter = char.ConvertToUtf32(font.Sample, 0);
        using var typeface = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, letter);
        using var data = typeface?.OpenStream(out _);
        // Without a match nothing is written under this name, and the loop in Run goes on to the
        // next font.
        if (data == null)
            return;

        var content = new byte[data.Length];
        data.Read(content, content.Length);
        output.Write(OutputPath(name, ".ttf"), content);
    }

    private static string OutputPath(string name, string extension) =>
        $"{ContentFolders.Program}{Folder}/{name}{extension}";
}
