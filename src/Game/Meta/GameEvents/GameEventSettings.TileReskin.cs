using Tilewind.Match3.Model;

namespace Tilewind.Meta.GameEvents;

public partial class GameEventSettings
{
    /// <summary>The names of the pictures that plain tiles can wear during the event.</summary>
    public List<(TileKinds TileKind, string Sprite)>? NormalTileReskin { get; set; }
}
