using Tilewind.Match3.Model;

namespace Tilewind.Match3.Assist.LevelAim;

public sealed partial class AssistSystem
{
    private const double NextToNothing = 0.01;

    /// <summary>How much of the level's moves is used, as the settings bend it; may exceed 1.</summary>
    public float CalculateLossValue(int spentMoves, int totalMoves)
    {
        float share = (spentMoves + 1) / (float)totalMoves;
        return DropSmall(CalculatePolynomial(
            share,
            _currentAssistSystemConfig.LossValuePolynomial,
            _currentAssistSystemConfig.LossValuePolynomialLength));
    }

    /// <summary>How much of the goals is done, as the settings bend it, from 0 to 1.</summary>
    public float CalculateWinValue(AssistState progress, AssistState originalAssistState)
    {
        float share = _winValueDeterminer.GetWinValue(progress, originalAssistState);
        return Math.Clamp(
            DropSmall(CalculatePolynomial(
                share,
                _currentAssistSystemConfig.WinValuePolynomial,
                _currentAssistSystemConfig.WinValuePolynomialLength)),
            0,
            1);
    }

    /// <summary>The constant term comes first; without any the value stays as it is.</summary>
    public static float CalculatePolynomial(float x, Func<int, float> coefficients, int count)
    {
        if (count == 0)
            return x;

        float sum = 0;
        for (int i = 0; i < count; i++)
            sum += (float)(coefficients(i) * Math.Pow(x, i));

        return sum;
    }

    private static float DropSmall(float value) =>
        float.IsNaN(value) || Math.Abs((double)value) < NextToNothing ? 0 : value;
}
