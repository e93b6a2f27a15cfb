using Tilewind.App.Constants;
using Tilewind.Ui.Localization;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>The texts of reminders. An iOS build prefers a text whose id ends in "_IOS".</summary>
internal static class ReminderTexts
{
    private const string IosSuffix = "_IOS";

    public static string LocalizedNotificationTextForIOS(
        this ILocalizationManager texts, string textId, params object[] arguments)
    {
        bool hasIosText = AppDefinesConverter.EngineIos && texts.ContainsLocalizableText(textId + IosSuffix);
        string id = hasIosText ? textId + IosSuffix : textId;
        return arguments.Length == 0 ? texts.getLocalizedText(id) : texts.getLocalizedTextWithArgs(id, arguments);
    }
}
