namespace Tilewind.Match3.Simulation;

/// <summary>Takes down what the assist did, together with the move.</summary>
public interface IAssistLogger
{
    void Log(string text);
}
