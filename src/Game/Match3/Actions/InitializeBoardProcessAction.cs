using Tilewind.Match3.Render;

namespace Tilewind.Match3.Actions;

/// <summary>An action that counts for something even while the first board of a level settles unseen.</summary>
public interface InitializeBoardProcessAction
{
    void ExecuteForBoardInitialize(PlaySimulationActionProxy proxy);
}
