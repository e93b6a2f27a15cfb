namespace Tilewind.Ui.Localization;

/// <summary>The texts of the player's language.</summary>
public interface ILocalizationManager
{
    bool ContainsLocalizableText(string textId);

    /// <summary>The text, or the id itself when there is none.</summary>
    string getLocalizedText(string textId, bool noError = false);

    /// <summary>The text with its placeholders filled, or the id itself when there is none.</summary>
    string getLocalizedTextWithArgs(string textId, params object[] args);
}
