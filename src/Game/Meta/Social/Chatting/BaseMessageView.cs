using System.Numerics;
using Engine.Devices;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.Attachments;
using Tilewind.Meta.Social.IceBreaking;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>What a player has written or posted, in a bubble that fits it.</summary>
public sealed class BaseMessageView : MessageView, IClicked
{
    private const float Margin = 34;
    private const float WidestText = 600;
    private const float AttachmentWidth = 480;
    private const float ReactionsRoom = 52;

    [Authored]
    private UiText _name = null!;

    [Authored]
    private CollapsableMessageText _questionText = null!;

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
    private List<Uri> _links = [];
    private bool _shouldUseTranslatedText = true;

    public override void SetupTimestamp() => _timeStampText.Text = ChatTexts.AgeOf(Message, Localization);

    public void OnClicked(PointerEvent e)
    {
        if (int.TryParse(_messageText.LinkAt(e.PressPosition), out int link) && link < _links.Count)
        {
            OtherPrograms.Open(_links[link].AbsoluteUri);
        }
        else if (_attachment is not null && ((UiRect)_attachment.Transform).ContainsScreenPoint(e.PressPosition))
        {
            Handlers.OpenAttachment(Message);
        }
        else if (_translateText.SceneObject.ActiveSelf && _translateText.Rect.ContainsScreenPoint(e.PressPosition))
        {
            _shouldUseTranslatedText = !_shouldUseTranslatedText;
            Resize();
        }
        else
        {
            Handlers.Select(this);
        }
    }

    internal static BaseMessageView Build(UiBuilder ui, SceneObject parent) =>
        Build<BaseMessageView>(ui, parent, 0, (view, bubble) =>
        {
            view._name = Line("Name", TextStyle.Name with { Size = 32 });
            view._questionText = CollapsableMessageText.Build(
                ui, bubble, "Question", TextStyle.Small with { Color = LookColors.Amount }, TextAlignment.TopLeft);
            view._messageText = Line("Text", TextStyle.Body);
            view._messageText.IsRich = true;
            view._translateText = Line("Translate", TextStyle.Small with { Color = LookColors.Name });
            view._timeStampText = ui.PlayerText(bubble, "Age", TextStyle.Small with { Size = 24 }, 0, Vector2.Zero);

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
        (float width, float top) = (170, 18);
        string? translation = IsOwn ? null : Message.TranslationInto(ChatManager.GetLanguage());
        string text = (_shouldUseTranslatedText ? translation : null) ?? Message.Text?.Trim() ?? "";
        Stack(_name, ShowsSender ? NameWithCountry() : "");
        string question = Question();
        _questionText.SceneObject.SetActive(question.Length > 0);
        if (question.Length > 0)
            Grow(_questionText.Place(question, new Vector2(Margin, top), WidestText, collapses: true, Resize));

        if (Message.GetAttachmentType() != ChatMessageAttachmentType.None)
        {
            _attachment ??= Templates.Copy(_attachmentTemplate, Bubble.Transform, active: true);
            Vector2 size =
                AttachmentFrame.Fit(_attachment.RatioOf(Message), new Vector2(AttachmentWidth, AttachmentWidth * 1.25f));
            _attachment.Transform.PlaceAt(Margin, top + 10, size.X, size.Y);
            Grow(size + new Vector2(0, 20));
        }

        Stack(_messageText, ChatTexts.ToRichText(text, out _links));
        Stack(_translateText, translation is null
            ? ""
            : Localization.getLocalizedText(_shouldUseTranslatedText ? "TEAM_CHAT_SHOW_ORIGINAL" : "TEAM_CHAT_SHOW_TRANSLATION"));
        _timeStampText.Transform.PlaceAt(Margin, top - 2, width, 36);

        var bubble = new Vector2(width + (2 * Margin), Math.Max(top + 54, AvatarSize));
        float left = IsOwn ? TeamLook.RowWidth - bubble.X : BubbleLeft;
        Bubble.Transform.PlaceAt(left, 0, bubble.X, bubble.Y);
        if (Message.Reactions is { Count: > 0 })
            _reactions ??= Templates.Copy(_reactionsTemplate, Body.Transform, active: true);

        float reactionsWidth = _reactions?.Setup(Message, isUpdate: IsVisible) ?? 0;
        _reactions?.Transform.PlaceAt(
            Math.Max(BubbleLeft, left + bubble.X - reactionsWidth - Margin), bubble.Y - 8, reactionsWidth, 56);
        return bubble.Y + (reactionsWidth > 0 ? ReactionsRoom : 0);

        void Stack(UiText label, string content)
        {
            label.SceneObject.SetActive(content.Length > 0);
            if (content.Length == 0)
                return;

            Vector2 size = label.MeasureText(label.Text = content, WidestText);
            label.Transform.PlaceAt(Margin, top, WidestText, size.Y);
            Grow(size);
        }

        void Grow(Vector2 size) => (width, top) = (Math.Max(width, size.X), top + size.Y);
    }

    protected override void OnSeen()
    {
        base.OnSeen();
        if (_attachment is { HasContent: false })
            _attachment.Show(Message, onRatioChanged: Resize);
    }

    private string NameWithCountry()
    {
        string countryId = "COUNTRY_" + Message.Property(ChatProperties.Country).ToUpperInvariant();
        return Localization.ContainsLocalizableText(countryId)
            ? Localization.getLocalizedTextWithArgs(
                "SOCIAL_MESSAGE_SENDER_NAME", Message.SenderName(), Localization.getLocalizedText(countryId))
            : Message.SenderName();
    }

    /// <summary>The question above an answer. The list of all answers has it in its title already.</summary>
    private string Question() =>
        Message.GetMessageType() == MessageType.IceBreakerAnswer
        && SceneObject.GetInParents<IceBreakerAnswersScreen>() is null
        && Context!.Resolve<IceBreakerManager>().Find(Message.Property(ChatProperties.IceBreakerQuestionUid)) is { } question
            ? Localization.getLocalizedText(question.Question)
            : "";
}
