using System.Numerics;
using Engine.Scene;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render;

/// <summary>The board on the screen.</summary>
public interface IGridController : ICoordsConverter
{
    Transform Transform { get; }

    /// <summary>Builds the views of a board's cells; its tiles come with the reveal.</summary>
    void SetupGrid(Grid grid);

    /// <summary>Takes all views off the board.</summary>
    /// <param name="cleanupPools">Whether the free ones are destroyed too.</param>
    void Clear(bool cleanupPools);

    bool HasTile(Coords coords);

    /// <summary>In world space.</summary>
    Vector2 GetCenterPosition();

    /// <summary>Darkens the board or lights it up; -1 takes the time from the settings.</summary>
    void DimBoard(bool isDim, float dimTimeOverride = -1);

    /// <summary>Shakes the board; -1 takes the time from the settings.</summary>
    void TweenShakeBoard(float overrideDuration, ShakeSettingsType shakeSettings);

    void MoveGlassBehind(Coords coords);

    void MoveGlassToFront(Coords coords);
}
