/*
 * Serves as the base of the collection events and maps a booster to the milestone target it counts
 * for. Row and column breakers share one target, and a speciality without a target gives None.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.GameEvents;

/// <summary>An event that asks the player to collect tiles or boosters.</summary>
public abstract class CollectionGameEvent(
    GameEventConfig eventConfig,
    IContext context,
    IGlobalGameEventDataProvider dataProvider,
    IGlobalGameEventChangesNotifier changeNotifier) : GameEventBase(eventConfig, context, dataProvider, changeNotifier)
{
    /// <summary>
    /// Left open to overriding, so a special kind of collection can report a type of its own.
    /// </summary>
    public override GameEventGameplayType GameplayType => GameEventGameplayType.Collection;

    /// <summary>The target that a booster counts for.</summary>
    public static MilestoneTarget FromTileSpeciality(TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.Bomb => MilestoneTarget.Bomb,
        TileSpeciality.ColorBomb => MilestoneTarget.ColorBomb,
        TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker => MilestoneTarget.LineBreaker,
        TileSpeciality.Propeller => MilestoneTarget.Propeller,
        _ => MilestoneTarget.None,
    };
}
