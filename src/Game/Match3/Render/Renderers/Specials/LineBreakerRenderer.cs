/*
 * Adds to the shared piece two sets of objects, one for each direction. Setup passes on only the
 * speciality and doesn't use the settings.
 */
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Renderers.Specials;

public sealed class LineBreakerRenderer : FormableTileRenderer
{
    // Shown for one of the two directions only.
    [Authored]
    internal SceneObject[] _rowBreakerObjects = [];

    [Authored]
    internal SceneObject[] _columnBreakerObjects = [];

    public override void Setup(M3Settings settings, TileSpeciality speciality) => SetupBreakers(speciality);

    /// <summary>
    /// A row breaker passes true to the row set and false to the column set; any speciality other
    /// than these two passes false to both.
    /// </summary>
    public void SetupBreakers(TileSpeciality speciality)
    {
        _rowBreakerObjects.Enable(speciality == TileSpeciality.RowBreaker);
        _columnBreakerObjects.Enable(speciality == TileSpeciality.ColumnBreaker);
    }
}
