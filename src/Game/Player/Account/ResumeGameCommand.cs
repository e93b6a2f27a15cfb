namespace Tilewind.Player.Account;

/// <summary>Passes on the daily trivia question that the server names when the game resumes.</summary>
public sealed class ResumeGameCommand(string? sessionId, string? currentTrivia, bool resetTrivia) : AccountCommandBase
{
    public string? SessionId { get; } = sessionId;

    public override void Execute(IAccountManager accountManager) => accountManager.SetTrivia(currentTrivia, resetTrivia);
}
