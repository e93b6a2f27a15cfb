using System.Text.Json;
using Tilewind.Core.Serialization;

namespace Tilewind.Services.Notifications;

/// <summary>A notification to be shown on the device. Its texts are already localised.</summary>
public sealed class Notification
{
    public string? Id { get; set; }

    /// <summary>A category word, such as "lives" or "daily".</summary>
    public string? NotifType { get; set; }

    public string? Title { get; set; }

    public string? Message { get; set; }

    public string? Subtitle { get; set; }

    /// <summary>The seconds from now until it is shown.</summary>
    public int Time { get; set; }

    /// <summary>The seconds from now after which it is void; null for never.</summary>
    public int? ExpiresIn { get; set; }

    /// <summary>The action of the deep link that a tap follows.</summary>
    public string? LoadingAction { get; set; }

    public IReadOnlyDictionary<string, object?>? Custom { get; set; }

    public int Priority { get; set; }

    public string? Image { get; set; }

    public string? SoundName { get; set; }

    public string? Category { get; set; }

    /// <summary>The query of that deep link.</summary>
    public string? LoadingActionParams { get; set; }

    /// <summary>The name of an icon or the address of an image.</summary>
    public string? LargeIcon { get; set; }

    public int BadgeNumber { get; set; }

    public string SerializeToJson()
    {
        var members = new OrderedDictionary<string, object?>
        {
            ["id"] = Id,
            ["notif_type"] = NotifType,
            ["title"] = Title,
            ["message"] = Message,
            ["subtitle"] = Subtitle,
            ["time"] = Time,
            ["action"] = LoadingAction,
            ["action_params"] = LoadingActionParams,
            ["custom"] = Custom,
            ["priority"] = Priority,
            ["image"] = Image,
            ["sound"] = SoundName,
            ["category"] = Category,
            ["badge"] = BadgeNumber,
        };
        return JsonSerializer.Serialize(members, GameJson.Options);
    }
}
