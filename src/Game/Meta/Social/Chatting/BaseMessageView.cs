/*
 * Draws a player's message as a bubble that follows the size of its contents. Fill stacks the
 * parts from top to bottom, sizes the bubble around them, places it on the left or right, hangs
 * the reactions below and returns the height of it all. OnClicked tries a web link, the attachment
 * and the translation switch in that order, and leaves other clicks to the callback for the
 * message. Whatever changes the size later, such as the ratio of a loaded attachment, goes through
 * Resize, because the position of each part depends on those above it.
 */
using System.Numerics;
using Engine.Devices;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.Attachments;
using Tilewind.Meta.Social.Reactions;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A player's message, in a bubble that fits it.</summary>
public sealed class BaseMessageView : MessageView, IClicked
{
    private const float Margin = 34;
    private const float WidestText = 600;
    private const float AttachmentWidth = 480;
    private const float ReactionsRoom = 52;
    private const float PressedScale = 0.95f;
    private const double PressedSeconds = 0.2;

    private static readonly Tint s_answerTint = Tint.Parse("FFF2CC");

    [Authored]
    private UiText _name = null!;

    [Authored]
    private IceBreakerQuestionMessageView _iceBreakerQuestionMessageView = null!;

    [Authored]
    private UiText _messageText = null!;

    [Authored]
    private UiText _translateText = null!;

    [Authored]
    private UiText _timeStampText = null!;

    [Authored]
    private AttachmentFrame _attachmentTemplate = null!;

    [Authored]
    private MessageReactionsView _reactionsTemplate = null!;

    private AttachmentFrame? _attachment;
    private MessageReactionsView? _reactions;
    private Action<BaseMessageView>? _clickCallback;
    private Action<ChatMessage>? _attachmentClickCallback;
    /// <summary>
    /// Fill replaces this list together with the message text, whose link ids are indexes into it.
    /// </summary>
    private List<Uri> _links = [];
    private bool _shouldUseTranslatedText = true;

    /// <summary>The middle of the row's lower edge, in world space. The context dialog hangs its reactions there.</summary>
    public Vector3 EmojisAnchor => Transform.ToWorld(new Vector3(TeamLook.RowWidth / 2, -Height, 0));

    public void SetupClickCallback(Action<BaseMessageView> callback) => _clickCallback = callback;

    public void SetupAttachmentClickCallback(Action<ChatMessage> callback) => _attachmentClickCallback = callback;

    /// <summary>Quotes the question above an answer, from the next <see cref="MessageView.Setup"/> on.</summary>
    public void SetupIceBreakerQuestion(IceBreakerQuestion question) => _iceBreakerQuestionMessageView.Setup(question);

    public override void SetupTimestamp() => _timeStampText.Text = ChatTexts.AgeOf(Message, Localization);

    public void OnClicked(PointerEvent e)
    {
        // Text that is no number, or an index past the end of the list, lets the click go on to
        // the cases below.
        if (int.TryParse(_messageText.LinkAt(e.PressPosition), out int link) && link < _links.Count)
        {
            OtherPrograms.Open(_links[link].AbsoluteUri);
        }
        else if (_attachment is not null && ((UiRect)_attachment.Transform).ContainsScreenPoint(e.PressPosition))
        {
            PlayPressed();
            _attachmentClickCallback?.Invoke(Message);
        }
        else if (_translateText.SceneObject.ActiveSelf && _translateText.Rect.ContainsScreenPoint(e.PressPosition))
        {
            // Fill reads the flag for both the message text and the label of the switch, so the
            // two change together.
            _shouldUseTranslatedText = !_shouldUseTranslatedText;
            Resize();
        }
        else
        {
            PlayPressed();
            _clickCallback?.Invoke(this);
        }
    }

    internal static BaseMessageView Build(UiBuilder ui, SceneObject parent) =>
        Build<BaseMessageView>(ui, parent, 0, (view, bubble) =>
        {
            view._name = Line("Name", TextStyle.Name with { Size = 32 });
            view._iceBreakerQuestionMessageView = IceBreakerQuestionMessageView.Build(ui, bubble);
            view._messageText = Line("Text", TextStyle.Body);
            // Line turns markup off, which keeps a player's name plain. The message text needs it
            // for its links, and ToRichText escapes everything around them.
            view._messageText.IsRich = true;
            view._translateText = Line("Translate", TextStyle.Small with { Color = LookColors.Name });
            view._timeStampText = ui.PlayerText(bubble, "Age", TextStyle.Small, 0, Vector2.Zero);

            // Few messages need these, so they lie outside the view and are copied on demand.
            view._attachmentTemplate = AttachmentFrame.Build(ui, parent);
            view._attachmentTemplate.SceneObject.SetActive(false);
            view._reactionsTemplate = MessageReactionsView.Build(ui, parent);

            UiText Line(string name, TextStyle style)
            {
                UiText text = ui.Value(bubble, name, "", style, alignment: TextAlignment.TopLeft);
                (text.SizesItself, text.Wraps, text.IsRich, text.Overflow) = (false, true, false, TextOverflow.Overflow);
                return text;
            }
        });

    protected override float Fill()
    {
        (float width, float top) = (200, 18);
        // Own messages get no translation, and so no switch either.
        string? translation = IsOwn ? null : Message.TranslationInto(ChatManager.GetLanguage());
        // Falls back from the wanted translation to the trimmed message text, and then to an empty
        // string, for which Stack hides the label.
        string text = (_shouldUseTranslatedText ? translation : null) ?? Message.Text?.Trim() ?? "";
        Stack(_name, ShowsSender ? NameWithCountry() : "");
        // The position reads top after Stack has moved it below the name, so the order of these
        // calls is the order on the screen.
        Grow(_iceBreakerQuestionMessageView.Place(Localization, new Vector2(Margin, top), WidestText, Resize));
        Bubble.Color = Message.GetMessageType() == MessageType.IceBreakerAnswer ? s_answerTint : Tint.White;

        if (Message.GetAttachmentType() != ChatMessageAttachmentType.None)
        {
            _attachment ??= Templates.Copy(_attachmentTemplate, Bubble.Transform, active: true);
            Vector2 size =
                AttachmentFrame.Fit(_attachment.RatioOf(Message), new Vector2(AttachmentWidth, AttachmentWidth * 1.25f));
            _attachment.Transform.PlaceAt(Margin, top + 10, size.X, size.Y);
            // The extra 20 are the gap of 10 above the attachment and another 10 below it.
            Grow(size + new Vector2(0, 20));
        }

        Stack(_messageText, ChatTexts.ToRichText(text, out _links));
        Stack(_translateText, translation is null
            ? ""
            : Localization.getLocalizedText(_shouldUseTranslatedText ? "TEAM_CHAT_SHOW_ORIGINAL" : "TEAM_CHAT_SHOW_TRANSLATION"));
        // Comes after all stacked parts, since each of them can still widen the bubble or move its
        // end down.
        _timeStampText.Transform.PlaceAt(Margin, top - 2, width, 40);

        // A widest part of 300 gives a bubble of 300 + 2 * 34 = 368. The time stamp ends at top +
        // 38, so 58 leaves 20 below it, and a short message still gets the height of the avatar.
        var bubble = new Vector2(width + (2 * Margin), Math.Max(top + 58, AvatarSize));
        // Own bubbles end at the right edge of the row, others start at BubbleLeft.
        float left = IsOwn ? TeamLook.RowWidth - bubble.X : BubbleLeft;
        Bubble.Transform.PlaceCenteredAt(left, 0, bubble.X, bubble.Y);
        return bubble.Y + SetupReactions(new Vector2(left + bubble.X, bubble.Y));

        void Stack(UiText label, string content)
        {
            // An empty part is hidden and takes no room, so the parts below it move up.
            label.SceneObject.SetActive(content.Length > 0);
            if (content.Length == 0)
                return;

            Vector2 size = label.MeasureText(label.Text = content, WidestText);
            // Uses the width that the text was measured with, so that its lines break as they did
            // for the measured height.
            label.Transform.PlaceAt(Margin, top, WidestText, size.Y);
            Grow(size);
        }

        // Keeps the widest width but adds up the heights: from (200, 18), a part of 300 by 40
        // leads to (300, 58).
        void Grow(Vector2 size) => (width, top) = (Math.Max(width, size.X), top + size.Y);
    }

    protected override void OnSeen()
    {
        base.OnSeen();
        TryToLoad();
    }

    /// <summary>Starts to load the attachment, once.</summary>
    private void TryToLoad()
    {
        // The pattern does not match null either, so messages without an attachment pass through
        // here unharmed.
        if (_attachment is { HasContent: false })
            _attachment.Show(Message, onRatioChanged: Resize);
    }

    /// <summary>Hangs the reactions under the bubble's lower right corner, and returns the height that they add.</summary>
    private float SetupReactions(Vector2 corner)
    {
        if (Message.Reactions is { Count: > 0 })
            _reactions ??= Templates.Copy(_reactionsTemplate, Body.Transform, active: true);
        // Once copied, the reactions are set up on each call, even when the message has none left,
        // so that the view learns of their removal. A width of 0 then adds no height.
        if (_reactions is null)
            return 0;

        float width = _reactions.Setup(Message, isUpdate: IsVisible);
        // Lines up with the bubble's right side, but a wide set of reactions stops at BubbleLeft
        // instead of running further left. The 8 lets it overlap the bubble's lower edge.
        _reactions.Transform.PlaceAt(
            Math.Max(BubbleLeft, corner.X - width - Margin), corner.Y - 8, width, MessageReactionView.Height);
        return width > 0 ? ReactionsRoom : 0;
    }

    private void PlayPressed() => Bubble.Transform.Pulse(PressedScale, PressedSeconds);

    private string NameWithCountry()
    {
        // A country of "de" gives "COUNTRY_DE" whatever the device's language. If there is no text
        // for the id, the plain name is shown.
        string countryId = "COUNTRY_" + Message.Property(ChatProperties.Country).ToUpperInvariant();
        return Localization.ContainsLocalizableText(countryId)
            ? Localization.getLocalizedTextWithArgs(
                "SOCIAL_MESSAGE_SENDER_NAME", Message.SenderName(), Localization.getLocalizedText(countryId))
            : Message.SenderName();
    }
}
