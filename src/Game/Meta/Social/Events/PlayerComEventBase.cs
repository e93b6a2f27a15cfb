namespace Tilewind.Meta.Social.Events;

/// <summary>Something that another player has sent.</summary>
public abstract class PlayerComEventBase
{
    public abstract PlayerComEventType EventType { get; }

    public long CreationTimestamp { get; set; }

    public string FromPlayerId { get; set; } = "";

    public string FromAvatar { get; set; } = "";

    public string FromName { get; set; } = "";

    public string FromCountry { get; set; } = "";

    public string Title { get; set; } = "";

    public string Message { get; set; } = "";
}
