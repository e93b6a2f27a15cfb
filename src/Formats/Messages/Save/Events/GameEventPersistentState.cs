using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save.Events;

/// <summary>Numbers that outlive single events, such as the league that the player has reached.</summary>
[Message]
public partial class GameEventPersistentState
{
    [Field(1)] public Dictionary<string, int> ValuesTable { get; set; } = [];
}
