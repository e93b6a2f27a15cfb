namespace Tilewind.Meta.Narrative;

/// <summary>Runs what configuration rows ask for by name; no name is known yet.</summary>
public sealed class SimpleActionController
{
    /// <summary>An unknown name is passed over.</summary>
    public Task ExecuteActionAsync(string action, IReadOnlyDictionary<string, string> actionParams) => Task.CompletedTask;
}
