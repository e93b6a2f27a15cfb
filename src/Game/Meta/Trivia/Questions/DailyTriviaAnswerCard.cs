/*
 * Fills the card that the answer screen creates for each reveal. Setup switches the holders for a
 * correct or incorrect answer and sets the texts and image; the screen calls PlayHapticFeedback
 * later, timed to the card's landing.
 */
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Extensions;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Says whether the chosen answer was correct, and explains the correct one.</summary>
public sealed class DailyTriviaAnswerCard : TriviaCard
{
    [Authored]
    internal SceneObject[] _correctHolders = [];

    [Authored]
    internal SceneObject[] _incorrectHolders = [];

    [Authored]
    internal LocalizedTextPro _yourAnswerText = null!;

    [Authored]
    internal LocalizedTextPro _explanationText = null!;

    [Authored]
    internal ImpactPreset _landingImpact = ImpactPreset.MediumImpact;

    /// <summary>
    /// Null before Setup or if none was passed; the feedback then does nothing.
    /// </summary>
    private IVibrationsWrapper? _vibrations;

    /// <param name="answerText">The chosen answer in the player's language.</param>
    public void Setup(
        TriviaData trivia, bool correct, string answerText, TriviaImagesLoader images, IVibrationsWrapper? vibrations)
    {
        _vibrations = vibrations;
        _correctHolders.Enable(correct);
        _incorrectHolders.Enable(!correct);
        _yourAnswerText.FormatSetArgs(answerText);
        // Cleared first, so a question without an explanation for this result shows no text left
        // from the template.
        _explanationText.ClearText();
        if ((correct ? trivia.CorrectExplanation : trivia.IncorrectExplanation) is { Length: > 0 } explanation)
            _explanationText.SetTextId(explanation);

        SetupImage(images, images.AnswerImage, nameof(images.AnswerImage));
    }

    public void PlayHapticFeedback() => _vibrations?.PlayHaptic(_landingImpact, allowMultiple: false);
}
