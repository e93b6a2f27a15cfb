using Engine.Devices;
using Tilewind.Core.Serialization;

namespace Tilewind.Services.Notifications;

/// <summary>A notification that reached the player.</summary>
public readonly record struct NotificationReceived(
    string? Uuid, string? Id, string? Type, bool IsLocal, string? Title, string? Body, string? Action, string? ActionParams)
{
    public const string IdKey = "id";
    public const string TypeKey = "ty";
    public const string IsLocalKey = "is_local";
    public const string ActionKey = "action";
    public const string ActionParamsKey = "action_params";
    public const string Data = "data";

    /// <summary>Without its own data a message gives an empty record.</summary>
    public static NotificationReceived FromFirebaseMessage(PushMessage message)
    {
        if (!message.Data.TryGetValue(Data, out string? text)
            || JsonConvertExtensions.TryDeserializeObject<Dictionary<string, string>>(text) is not { } data)
            return default;

        return new NotificationReceived(
            message.Id,
            data.GetValueOrDefault(IdKey, ""),
            data.GetValueOrDefault(TypeKey, ""),
            bool.TryParse(data.GetValueOrDefault(IsLocalKey), out bool isLocal) && isLocal,
            message.Title ?? "",
            message.Text ?? "",
            data.GetValueOrDefault(ActionKey, ""),
            data.GetValueOrDefault(ActionParamsKey, ""));
    }
}
