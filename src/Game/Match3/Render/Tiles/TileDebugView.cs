using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Writes the number of a tile over it, to follow it through a cascade.</summary>
public sealed class TileDebugView : QzvComponent
{
    [Authored]
    internal UiText _text = null!;

    public void Init(Tile tile) => _text.Text = tile.Id.ToString(CultureInfo.InvariantCulture);
}
