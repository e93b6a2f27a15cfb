/*
 * Keeps the level and its controller for the rest of the class, and copies the level's id into the
 * content data that the view receives.
 */
using Tilewind.Levels.Play;
using Tilewind.Match3.Model;

namespace Tilewind.Levels.OutOfMoves;

public sealed partial class OutOfMovesController
{
    private ILevel _level = null!;
    private LevelController _levelController = null!;

    public void SetupLevel(ILevel level, LevelController levelController)
    {
        _level = level;
        _levelController = levelController;
        _cachedContentData.LevelUid = level.LevelUid;
    }
}
