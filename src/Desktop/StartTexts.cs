using System.Globalization;
using System.Text.Json;
using Tilewind.App.Languages;

namespace Tilewind.Desktop;

/// <summary>The messages of a start that fails, in the player's language.</summary>
/// <remarks>The program embeds them from content/texts/start, because the installed content may be what is damaged.</remarks>
internal static class StartTexts
{
    public static string AlreadyRunning(string dataFolder) => Format("START_ALREADY_RUNNING", dataFolder);

    public static string DamagedFile(string file) => CannotStart(Format("START_FILE_DAMAGED", file));

    public static string CannotStart(string reason) => Format("START_FAILED", reason);

    private static string Format(string textId, string argument)
    {
        string language = LanguageHelper.GetISOCodeFromSystemLanguageEx();
        using Stream file = typeof(StartTexts).Assembly.GetManifestResourceStream($"StartTexts.{language}")!;
        using var texts = JsonDocument.Parse(file);
        return string.Format(CultureInfo.InvariantCulture, texts.RootElement.GetProperty(textId).GetString()!, argument);
    }
}
