namespace Tilewind.Meta.Trivia;

/// <summary>Keeps the daily trivia question that the server named, until the trivia manager is there to take it.</summary>
public sealed class DailyTriviaServerDataHandler
{
    public string? TriviaUid { get; private set; }

    public bool ResetTrivia { get; private set; }

    /// <summary>Called with the question's id and the reset flag whenever the server names a question.</summary>
    public Action<string?, bool>? Callback { get; set; }

    public void SetCurrentTriviaUidFromServer(string? triviaUid, bool resetTrivia)
    {
        (TriviaUid, ResetTrivia) = (triviaUid, resetTrivia);
        Callback?.Invoke(triviaUid, resetTrivia);
    }
}
