using Tilewind.App.Languages;
using Tilewind.Config;

namespace Tilewind.Ui.Localization;

/// <summary>The texts of the player's language.</summary>
public interface ILocalizationManager
{
    /// <summary>Reloads the texts; also called for every configuration update.</summary>
    void SetConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs);

    bool ContainsLocalizableText(string textId);

    /// <summary>The text, or the id itself when there is none.</summary>
    string getLocalizedText(string textId, bool noError = false);

    /// <summary>The text with its placeholders filled, or the id itself when there is none.</summary>
    string getLocalizedTextWithArgs(string textId, params object[] args);

    SystemLanguage getCurrentLanguage();

    /// <summary>Changes the language of texts shown from now on. The caller restarts the game to update the rest.</summary>
    void setCurrentLanguage(SystemLanguage language);

    /// <summary>The name of the file's version for the language of the device.</summary>
    string GetLocalizedFilename(string filename);
}
