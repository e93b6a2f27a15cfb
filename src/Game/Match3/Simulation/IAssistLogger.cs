namespace Tilewind.Match3.Simulation;

/// <summary>Records what the assist did, together with the move.</summary>
public interface IAssistLogger
{
    void Log(string text);
}
