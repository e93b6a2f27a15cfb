using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model;

namespace Tilewind.Meta.GameEvents;

/// <summary>Collects the score of one timed event while a level is played.</summary>
public partial interface IGameEventMatch3Manager
{
    /// <summary>The place among the managers; lower comes first.</summary>
    int SortOrder { get; }

    /// <summary>Whether the tiles of one colour look like the event's own on this level.</summary>
    bool IsNormalTileReskinGameEventType { get; }

    TileKinds NormalTileSelectedForReskinOnThisLevel { get; set; }

    GameEventBase? ActiveGameEvent { get; }

    /// <summary>Empty without an event.</summary>
    string ActiveGameEventUid { get; }

    /// <summary>Makes ready for a level that starts.</summary>
    void Setup(ILevel level);

    GameEventGameplayType GetGameplayType();

    /// <summary>Counts what was collected on the board.</summary>
    void AddGameEventScore(int score);
}
