namespace Tilewind.LocalServer.Features.Trivia;

/// <summary>How a computer player treats trivia challenges.</summary>
public enum QuizTemper
{
    /// <summary>Answers after minutes to hours, and is wrong now and then.</summary>
    Casual,

    /// <summary>Answers after minutes to hours, and is never wrong.</summary>
    Expert,

    /// <summary>Answers only when nudged.</summary>
    Sleepy,

    /// <summary>Lets every challenge expire.</summary>
    Absent,

    Declining,
}
