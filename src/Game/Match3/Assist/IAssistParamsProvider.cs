using Tilewind.Match3.Model;

namespace Tilewind.Match3.Assist;

/// <summary>Computes the assist parameters as a level goes on.</summary>
public interface IAssistParamsProvider
{
    AssistParams GetAssistParams(
        int remainingMoves,
        int totalMoves,
        AssistState progressAchieved,
        AssistState originalAssistState);
}
