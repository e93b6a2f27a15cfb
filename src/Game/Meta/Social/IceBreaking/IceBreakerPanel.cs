/*
 * Shows the day's question as a tappable banner, with a character on the left and a mark on the
 * right. It holds no state of the question: IceBreakerFlow calls Setup and then sets the highlight
 * and the mark, and does so again once the question is answered. The animation methods are called
 * around the opening and closing of the two sheets. Build creates the pieces and fills the
 * authored fields, which the other methods rely on.
 */
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.IceBreaking;

/// <summary>The banner above the chat with the day's question. It shows a gift until that is answered.</summary>
public sealed class IceBreakerPanel : QzvComponent
{
    /// <summary>
    /// Used both for the pulse of the mark and for the leaning character.
    /// </summary>
    private const float LeaningScale = 1.25f;
    private const double LeaningSeconds = 0.3;

    [Authored]
    private UiButton _button = null!;

    [Authored]
    private SceneObject _highlight = null!;

    [Authored]
    private UiImage _characterIcon = null!;

    [Authored]
    private LocalizedTextPro _titleText = null!;

    [Authored]
    private LocalizedTextPro _questionText = null!;

    [Authored]
    private UiImage _mark = null!;

    [Authored]
    private NotifierWidget _notifierWidget = null!;

    /// <summary>
    /// Can be called repeatedly for the same banner, as the click handler is replaced and not
    /// added.
    /// </summary>
    public void Setup(IceBreakerQuestion question, Action onClick, GameNotificationManager notifications)
    {
        _titleText.SetTextId(question.Title);
        _questionText.SetTextId(question.Question);
        // Falls back to the "quiz" picture when the question names a picture that isn't found.
        _characterIcon.Sprite = LookPictures.Find(question.CharacterIcon) ?? LookPictures.Find("quiz");
        _button.ReplaceOnClick(onClick);
        _notifierWidget.Init(notifications.GetIceBreakerNotifier());
    }

    public void ShowHighlight(bool show) => _highlight.SetActive(show);

    /// <summary>Shows the gift, or else the check mark.</summary>
    public void ToggleGiftBoxReward(bool show) => _mark.Sprite = LookPictures.Find(show ? "gift" : "check");

    /// <summary>
    /// Pulses the gift or check mark, not the character, when the answer sheet opens.
    /// </summary>
    public void ShowIceBreakerQuestionScreenAnimation() => _mark.Transform.Pulse(LeaningScale, LeaningSeconds);

    /// <summary>The character leans out of the banner while the answers are open.</summary>
    public void ShowIceBreakerAnswersScreenAnimation() => ScaleCharacter(LeaningScale);

    /// <summary>
    /// Serves as the hide callback of the answers screen, and brings the character back to its
    /// normal size of 1.
    /// </summary>
    public void CloseIceBreakerAnswersScreenAnimation() => ScaleCharacter(1);

    internal static IceBreakerPanel Build(UiBuilder ui, SceneObject chat)
    {
        UiImage face = ui.Piece(chat, "IceBreaker", "tooltip", new(872, 116), new(0, 494));
        SceneObject root = face.SceneObject;
        return root.Add<IceBreakerPanel>(panel =>
        {
            panel._button = root.Add<UiButton>(button => button.Face = face);
            panel._characterIcon = ui.Icon(root, "Character", "guide", 100, new(-370, 2));
            TextStyle title = TextStyle.Plate with { Size = 28, Color = LookColors.Brass };
            panel._titleText = ui.PlayerText(root, "Title", title, 620, new(4, 26)).Localized();
            panel._questionText =
                ui.PlayerText(root, "Question", TextStyle.Plate with { Size = 34 }, 620, new(4, -16)).Localized();
            // Clips the turning rays to the banner. They are 150 in size in an area 98 high, and
            // reach x = 370 + 75 = 445 where the area ends at 427, so they would stick out without
            // the clip.
            SceneObject inside = ui.Object(root, "Inside", new(854, 98));
            inside.Add<UiClip>(static clip => clip.Radius = 28);
            panel._highlight = ui.Icon(inside, "Highlight", "rays", 150, new(370, 2)).SceneObject;
            panel._highlight.Add<TurningWheel>();
            panel._mark = ui.Icon(root, "Mark", "gift", 80, new(370, 2));
            panel._notifierWidget = ui.Notifier(root, at: new(420, 48), size: 48);
        });
    }

    private void ScaleCharacter(float target)
    {
        Transform character = _characterIcon.Transform;
        // Stops a running animation, so that two of them don't set the scale at once. The new one
        // starts from the current scale: closing at 1.1 goes from 1.1 to 1 without a jump.
        character.StopTweens();
        Tweens.Value(character.LocalScale.X, target, LeaningSeconds, scale => character.LocalScale = new(scale), character)
            .WithEase(Ease.OutBack);
    }
}
