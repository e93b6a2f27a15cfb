using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions;

/// <summary>Marks an action that also applies while the first board of a level settles unseen.</summary>
public interface InitializeBoardProcessAction
{
    void ExecuteForBoardInitialize(PlaySimulationActionProxy proxy);
}
