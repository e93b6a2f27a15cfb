/*
 * Shows a nudge as a card of fixed height with the event's picture, a text and a play button.
 * Subclasses supply the text and the event type. SetupEvent hands over the picture and the
 * callback, and Fill, run by the base class's Setup, writes the text and wires the button.
 */
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A teammate's nudge to play the running team event.</summary>
public abstract class TeamEventMessageView : MessageView
{
    private const float CardHeight = 180;

    [Authored]
    private UiText _title = null!;

    [Authored]
    private EventPictureRenderer _eventPicture = null!;

    [Authored]
    private UiButton _playButton = null!;

    private Action<Type>? _nudgeTeamCoopClickedCallback;

    /// <summary>The kind of <see cref="TeamEvent"/> that the nudge is about.</summary>
    protected abstract Type EventType { get; }

    /// <param name="playCallback">Receives the <see cref="EventType"/>.</param>
    public void SetupEvent(TeamEvent teamEvent, Action<Type> playCallback)
    {
        _nudgeTeamCoopClickedCallback = playCallback;
        _eventPicture.ShowPicture(teamEvent, TeamEventLook.MessageObject);
    }

    internal static T Build<T>(UiBuilder ui, SceneObject parent)
        where T : TeamEventMessageView, new() =>
        Build<T>(ui, parent, CardHeight, (view, card) =>
        {
            view._eventPicture = ui.EventPicture(card, "Picture", new(100), new(-294, 4));
            view._title = ui.Paragraph(card, "Title", "", TextStyle.Body, new(340, 140), new(-62, 4), TextAlignment.MiddleLeft);
            // The text can contain a player's name, so markup in it must show as plain characters.
            view._title.IsRich = false;
            view._playButton = ui.Button(card, "Play", "TEAM_CHAT_PLAY", new(220, 108), new(226, 2));
        });

    protected abstract string GetMessageText();

    protected override float Fill()
    {
        _title.Text = GetMessageText();
        // Fill runs again on each Setup, so the handler is replaced and not added; otherwise one
        // tap would call back several times.
        _playButton.ReplaceOnClick(() => _nudgeTeamCoopClickedCallback?.Invoke(EventType));
        return CardHeight;
    }
}
