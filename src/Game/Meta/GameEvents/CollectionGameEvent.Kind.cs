/*
 * Makes collection events report Collection as their gameplay type.
 */
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents;

public abstract partial class CollectionGameEvent
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.Collection;
}
