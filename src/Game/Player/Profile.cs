namespace Tilewind.Player;

/// <summary>Who the player is to others.</summary>
public partial class Profile
{
    public string Uid { get; set; } = "";
}
