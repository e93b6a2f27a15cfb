namespace Tilewind.Meta.Races;

/// <summary>What became of a royale or team event after its main modal was seen.</summary>
public enum AfterViewStateUpdate
{
    Standard = 0,
    Released = 1,
    WinsCapped = 2,
}
