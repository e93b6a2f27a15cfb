namespace Tilewind.Services.Analytics.Funnels;

/// <summary>The player has come to a step on the way into the game.</summary>
public sealed class FunnelEvent : BaseEvent
{
    private const string SecondIntroLevel = "5.2";

    private static readonly HashSet<string> s_funnelLevels =
        ["1", "2", "3", "4", "5", "5.1", SecondIntroLevel, "6", "7", "8", "9", "10", "11", "15", "20"];

    public FunnelEvent(string funnelCategory, string funnelFamily, string funnelItem)
    {
        NuxName = funnelItem;
        Initialize("funnel", new OrderedDictionary<string, object?>
        {
            ["category"] = funnelCategory,
            ["family"] = funnelFamily,
            ["item"] = funnelItem,
        });
    }

    /// <summary>The step's name in the player's record.</summary>
    public string NuxName { get; }

    /// <summary>The first attempt at a level; only some levels are worth sending.</summary>
    public static FunnelEvent FunnelEventWithLevel(string levelName, string levelUid)
    {
        string name = levelName == "5.1" || levelUid == "paris_zv101" ? SecondIntroLevel : levelName;
        return new FunnelEvent("nux", "nux1", name.Replace('.', '_')) { ShouldBeRecord = s_funnelLevels.Contains(name) };
    }
}
