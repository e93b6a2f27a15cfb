/*
 * Picks the event class for a table row from its gameplay type and constructs it, passing the
 * manager as two separate constructor arguments. Competitions and both side map types first need
 * CompetitionGameEvent.IsConfigured to accept their uid; if it refuses, the result is null, and
 * the manager's rebuild skips the row. An unknown type is logged and yields null as well.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.GameEvents.Sweepstakes;

namespace Tilewind.Meta.GameEvents;

/// <summary>Builds the event of a row.</summary>
internal static class GameEventFactory
{
    /// <summary>Returns null, and logs why, for a row that cannot be played.</summary>
    public static GameEventBase? Create(GameEventConfig row, IContext context, GameEventManager manager)
    {
        var type = (GameEventGameplayType)row.GameplayType;
        switch (type)
        {
            case GameEventGameplayType.Competition:
                return CompetitionGameEvent.IsConfigured(row.Uid, context.Resolve<IConfig>())
                    ? new CompetitionGameEvent(row, context, manager, manager)
                    : null;
            case GameEventGameplayType.Collection:
                return new CollectionGameEvent(row, context, manager, manager);
            case GameEventGameplayType.Sweepstakes:
                return new SweepstakesGameEvent(row, context, manager, manager);
            // The guard has to stand before the two side map cases. A side map row that is not
            // configured as a competition ends here with null; a configured one fails the guard
            // and reaches its own case below.
            case GameEventGameplayType.SideMap or GameEventGameplayType.EndOfContent
                when !CompetitionGameEvent.IsConfigured(row.Uid, context.Resolve<IConfig>()):
                return null;
            case GameEventGameplayType.SideMap:
                return new SideMapGameEvent(row, context, manager, manager);
            case GameEventGameplayType.EndOfContent:
                return new EndOfContentGameEvent(row, context, manager, manager);
            default:
                QzvDebug.LogError(LogCat.General, $"Unknown game event type {type}");
                return null;
        }
    }
}
