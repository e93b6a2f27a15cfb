namespace Tilewind.Backend.Records.Players;

/// <summary>The presence of a team's members at the moment of subscribing to it.</summary>
public sealed class BCPresenceResponse
{
    public List<BCPresenceData>? presence { get; set; }
}
