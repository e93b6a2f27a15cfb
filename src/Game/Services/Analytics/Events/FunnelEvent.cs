namespace Tilewind.Services.Analytics.Events;

/// <summary>The player has reached a step of a funnel: a tutorial step, an early level or a scene task.</summary>
public sealed class FunnelEvent : BaseEvent
{
    private const string SecondIntroLevel = "5.2";

    public FunnelEvent(string funnelCategory, string funnelFamily, string funnelItem)
    {
        NuxName = funnelItem;
        Initialize(Funnel.Name, new OrderedDictionary<string, object?>
        {
            [GenericTaxonomyProperties.Category] = funnelCategory,
            [GenericTaxonomyProperties.Family] = funnelFamily,
            [GenericTaxonomyProperties.Item] = funnelItem,
        });
    }

    /// <summary>The name of the step in the player's record of completed steps.</summary>
    public string NuxName { get; }

    /// <summary>The first attempt at a level. Only for <see cref="Funnel.FunnelLevels"/> is it worth sending.</summary>
    public static FunnelEvent FunnelEventWithLevel(string levelName, string levelUid)
    {
        string name = levelName == "5.1" || levelUid == "paris_zv101" ? SecondIntroLevel : levelName;
        return new FunnelEvent(Funnel.Category.Nux, Funnel.Family.Nux1, name.Replace('.', '_'))
        {
            ShouldBeRecord = Funnel.FunnelLevels.Contains(name),
        };
    }
}
