using FBConfig;

namespace Tilewind.Backend.Records.Trivia;

/// <summary>A trivia question as the trivia screens show it, whichever table it comes from.</summary>
public readonly struct TriviaData
{
    /// <summary>The first answer of a row is the correct one.</summary>
    public const int CorrectAnswerIndex = 0;

    public TriviaData(DailyTriviaConfig row, IDictionary<string, long>? baseReward)
    {
        Uid = row.Uid;
        BaseReward = baseReward;
        Question = row.Question;
        FirstAnswer = row.FirstAnswer;
        SecondAnswer = row.SecondAnswer;
        ThirdAnswer = row.ThirdAnswer;
        FourthAnswer = row.FourthAnswer;
        CorrectExplanation = row.CorrectExplanation;
        IncorrectExplanation = row.IncorrectExplanation;
        QuestionImageURL = row.QuestionImageUrl;
        AnswerImageURL = row.AnswerImageUrl;
    }

    public TriviaData(ChallengeTriviaConfig row)
    {
        Uid = row.Uid;
        Question = row.Question;
        FirstAnswer = row.FirstAnswer;
        SecondAnswer = row.SecondAnswer;
        ThirdAnswer = row.ThirdAnswer;
        FourthAnswer = row.FourthAnswer;
        CorrectExplanation = row.CorrectExplanation;
        IncorrectExplanation = row.IncorrectExplanation;
        QuestionImageURL = row.QuestionImageUrl;
        AnswerImageURL = row.AnswerImageUrl;
    }

    public string? Uid { get; }

    /// <summary>Null for a challenge question.</summary>
    public IDictionary<string, long>? BaseReward { get; }

    public string? Question { get; }

    public string? FirstAnswer { get; }

    public string? SecondAnswer { get; }

    public string? ThirdAnswer { get; }

    public string? FourthAnswer { get; }

    public string? CorrectExplanation { get; }

    public string? IncorrectExplanation { get; }

    public string? QuestionImageURL { get; }

    public string? AnswerImageURL { get; }

    /// <summary>Returns the text ids of the answers that are not empty, in the order of the row.</summary>
    public string[] GetAnswers() =>
        [.. new[] { FirstAnswer, SecondAnswer, ThirdAnswer, FourthAnswer }.OfType<string>().Where(static id => id.Length > 0)];
}
