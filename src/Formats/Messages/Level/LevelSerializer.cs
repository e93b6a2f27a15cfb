using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Level;

/// <summary>Writes and reads level files.</summary>
[KnownTypes(
    typeof(PBCell),
    typeof(PBCoords),
    typeof(PBDestructibleWalls),
    typeof(PBDropItem),
    typeof(PBGoalState),
    typeof(PBGrid),
    typeof(PBLevel),
    typeof(PBTeleport),
    typeof(PBTile),
    typeof(PBTileParam))]
public sealed partial class LevelSerializer : TypeModel;
