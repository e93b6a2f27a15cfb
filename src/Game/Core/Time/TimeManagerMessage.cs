/*
 * Travels to TimeManager.OnMessage, which passes itself to Apply, so that the command can change
 * the clock.
 */
using Tilewind.Core.Bus;

namespace Tilewind.Core.Time;

/// <summary>Carries a command to the clock.</summary>
public sealed class TimeManagerMessage(TimeCommand? command) : IGameMessage
{
    private readonly TimeCommand? _command = command;

    public bool IsValid() => _command is not null;

    public void Apply(TimeManager instance) => _command?.Execute(instance);
}
