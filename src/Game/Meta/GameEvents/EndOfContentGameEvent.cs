/*
 * Fixes the gameplay type that subclasses report unless they override it again, and hands the
 * constructor arguments on to SideMapGameEvent, from which the remaining behaviour is inherited.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents;

/// <summary>Levels for those who have won all others.</summary>
public abstract class EndOfContentGameEvent(
    GameEventConfig eventConfig,
    IContext context,
    IGlobalGameEventDataProvider dataProvider,
    IGlobalGameEventChangesNotifier changeNotifier) : SideMapGameEvent(eventConfig, context, dataProvider, changeNotifier)
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.EndOfContent;
}
