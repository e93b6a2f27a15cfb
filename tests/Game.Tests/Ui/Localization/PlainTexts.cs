/*
 * Replaces the real localization in tests with a dictionary that can be filled in an initializer;
 * both text lookups go through getLocalizedText, which falls back to the id.
 */
using Tilewind.App.Languages;
using Tilewind.Config;
using Tilewind.Ui.Localization;

namespace Tilewind.Tests.Ui.Localization;

/// <summary>Gives back ids with their arguments, or the texts that a test writes down.</summary>
public sealed class PlainTexts : Dictionary<string, string>, ILocalizationManager
{
    public void SetConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
    }

    /// <summary>
    /// True even for ids without an entry, since the id itself then serves as the text.
    /// </summary>
    public bool ContainsLocalizableText(string textId) => true;

    public string getLocalizedText(string textId, bool noError = false) => this.GetValueOrDefault(textId, textId);

    /// <summary>
    /// Placeholders are not filled: "{0}" with 5 gives "{0} 5".
    /// </summary>
    public string getLocalizedTextWithArgs(string textId, params object[] args) =>
        string.Join(' ', [getLocalizedText(textId), .. args]);

    public SystemLanguage getCurrentLanguage() => SystemLanguage.English;

    public void setCurrentLanguage(SystemLanguage language)
    {
    }

    public string GetLocalizedFilename(string filename) => filename;
}
