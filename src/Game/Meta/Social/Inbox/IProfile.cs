namespace Tilewind.Meta.Social.Inbox;

/// <summary>Who another player is, in the game and on the networks that the player has linked.</summary>
public interface IProfile
{
    string Uid { get; set; }

    string Name { get; set; }

    string? FacebookName { get; set; }

    string Avatar { get; set; }

    string Country { get; set; }

    string? GcId { get; set; }

    string? GoogleId { get; set; }

    string? LineId { get; set; }

    string? FacebookId { get; set; }

    string? InstagramId { get; set; }

    string? WhatsappId { get; set; }

    bool IsProfileSetup { get; set; }
}
