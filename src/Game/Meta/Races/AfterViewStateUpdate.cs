namespace Tilewind.Meta.Races;

/// <summary>The outcome for a royale or team event after its main modal was seen.</summary>
public enum AfterViewStateUpdate
{
    Standard = 0,
    Released = 1,
    WinsCapped = 2,
}
