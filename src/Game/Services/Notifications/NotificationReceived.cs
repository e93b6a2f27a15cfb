using System.Globalization;
using System.Text.Json;
using Engine.Devices;

namespace Tilewind.Services.Notifications;

/// <summary>A notification that was received or tapped. One without a payload gives the default value.</summary>
/// <remarks><c>Uuid</c> is the id of the push message, or the device's number of a local notification.</remarks>
public readonly record struct NotificationReceived(
    string? Uuid, string? Id, string? Type, bool IsLocal, string? Title, string? Body, string? Action, string? ActionParams)
{
    public const string IdKey = "id";
    public const string TypeKey = "ty";
    public const string IsLocalKey = "is_local";
    public const string ActionKey = "action";
    public const string ActionParamsKey = "action_params";

    /// <summary>The entry under which a push message carries the payload.</summary>
    public const string Data = "data";

    /// <exception cref="JsonException">The payload is no JSON object of texts.</exception>
    /// <exception cref="FormatException">"is_local" is no boolean.</exception>
    public static NotificationReceived FromFirebaseMessage(PushMessage message) =>
        Read(message.Id, message.Title, message.Text, message.Data.GetValueOrDefault(Data));

    /// <inheritdoc cref="FromFirebaseMessage"/>
    public static NotificationReceived FromAndroidNotification(LocalNotification tapped) =>
        Read(tapped.Id.ToString(CultureInfo.InvariantCulture), tapped.Title, tapped.Text, tapped.Data);

    private static NotificationReceived Read(string uuid, string? title, string? body, string? payload)
    {
        if (payload is null || JsonSerializer.Deserialize<Dictionary<string, string?>>(payload) is not { } data)
            return default;

        return new NotificationReceived(
            uuid,
            data.GetValueOrDefault(IdKey) ?? "",
            data.GetValueOrDefault(TypeKey) ?? "",
            bool.Parse(data.GetValueOrDefault(IsLocalKey) ?? bool.FalseString),
            title ?? "",
            body ?? "",
            data.GetValueOrDefault(ActionKey) ?? "",
            data.GetValueOrDefault(ActionParamsKey) ?? "");
    }
}
