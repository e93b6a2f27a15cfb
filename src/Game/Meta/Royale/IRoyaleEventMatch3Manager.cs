using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Royale;

/// <summary>Collects the score of royale events while a level is played.</summary>
public interface IRoyaleEventMatch3Manager : ILevelCompanion
{
    bool ShouldActivateBackground { get; }

    /// <summary>Prepares for the start of a level.</summary>
    void Setup(ILevel level);
}
