/*
 * Shows the question's text and, on the template that has one, its picture. Setup fills a copy
 * made by TriviaCard.Create; popping up and the shrinking Hide come from the base class.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Trivia.Questions;

public sealed class DailyTriviaQuestionCard : TriviaCard
{
    /// <summary>
    /// In local units, downwards along Y.
    /// </summary>
    private const float DropDistance = 160;
    private const double DropSeconds = 0.2;

    [Authored]
    internal LocalizedTextPro _questionText = null!;

    public void Setup(TriviaData trivia, TriviaImagesLoader images)
    {
        _questionText.SetTextId(trivia.Question ?? "");
        SetupImage(images, images.QuestionImage, nameof(images.QuestionImage));
    }

    /// <summary>Drops the card, since no answer card takes its place.</summary>
    public void HideWithoutAnswer() =>
        Transform.LocalMoveTo(Transform.LocalPosition - new Vector3(0, DropDistance, 0), DropSeconds).Unscaled();
}
