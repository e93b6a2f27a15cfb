using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Board;

namespace Tilewind.Match3.Render;

/// <summary>Controls the board on the screen.</summary>
public interface IGridController : ICoordsConverter, IGridoverlayContainer
{
    Transform Transform { get; }

    /// <summary>The area available to the board, which determines the cell size.</summary>
    UiRect RootBoardTransform { get; }

    UiRect RainOverlayTransform { get; }

    /// <summary>Registers an observer for the start of the board's reveal.</summary>
    void AddRevealObserver(IBoardRevealObserver observer);

    /// <summary>Stops any shake when the player skips the animations.</summary>
    void OnSkip();

    /// <summary>Builds the views of a board's cells; its tiles come with the reveal.</summary>
    void SetupGrid(Grid grid);

    /// <summary>Takes all views off the board.</summary>
    /// <param name="cleanupPools">Whether the free ones are destroyed too.</param>
    void Clear(bool cleanupPools);

    /// <summary>Reveals the board: first the cells, then the tiles.</summary>
    /// <param name="isInstant">Shows everything at once.</param>
    /// <param name="revealMovesChange">The extra moves that the player brought along.</param>
    void RevealGrid(bool isInstant, int revealMovesChange);

    bool HasTile(Coords coords);

    bool IsWaterState(Coords coords);

    /// <summary>Whether a cell holds a part of that shelf.</summary>
    bool IsPartOfShelfGroup(Coords coords, int shelfGroupIdentifier);

    /// <summary>The cell under a point of the screen, or <see cref="Coords.OutOfGrid"/>.</summary>
    Coords GetGridCoords(Vector2 screenPoint);

    /// <summary>The cell under a point of the screen, or where one would be if the board went on beyond its edge.</summary>
    Coords GetOutGridCoords(Vector2 screenPoint);

    /// <summary>Whether the tile of a cell can change places with a neighbour.</summary>
    bool IsSwappableCell(Coords coords);

    /// <summary>Converts a screen point into cell coordinates, also for points beside the board.</summary>
    Vector2 GetOutGridVector2(Vector2 screenPoint);

    /// <summary>Returns the world position of the left end of the lowest row.</summary>
    Vector2 GetLowestPosition();

    /// <summary>Returns the world position of the board's centre.</summary>
    Vector2 GetCenterPosition();

    /// <summary>Darkens the board or lights it up; -1 takes the time from the settings.</summary>
    void DimBoard(bool isDim, float dimTimeOverride = -1);

    /// <summary>Shakes the board; -1 takes the time from the settings.</summary>
    void TweenShakeBoard(float overrideDuration, ShakeSettingsType shakeSettings);

    void MoveGlassBehind(Coords coords);

    void MoveGlassToFront(Coords coords);
}
