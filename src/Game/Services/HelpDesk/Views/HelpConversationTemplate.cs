/*
 * Builds the conversation modal in code and hands the parts that change at run time to the
 * presenter's fields: the list, the two row templates, the empty hint, the input field and the
 * send button. Build stacks a notice, the message list and the input row on one panel, with
 * positions counted from the panel's centre and y growing upwards. The presenter later copies the
 * row templates and finds their labels by object name, so names such as "Bubble" and "Text" must
 * match the path it searches.
 */
using System.Numerics;
using Tilewind.Services.HelpDesk.Messaging;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Services.HelpDesk.Views;

[Template("HelpConversationModal")]
internal static class HelpConversationTemplate
{
    private const float Width = 832;

    /// <summary>The room beside a bubble, which tells whose it is.</summary>
    private const float Indent = 130;

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<HelpConversationViewPresenter>("HELP_CONVERSATION_TITLE", new(960, 1540), (view, panel) =>
        {
            ui.Icon(panel, "NoticeIcon", "info", 84, new(-368, 600));
            ui.Paragraph(panel, "Notice", "HELP_CONVERSATION_NOTICE", TextStyle.Label, new(716, 120), new(54, 600))
                .Alignment = TextAlignment.MiddleLeft;
            BuildMessages(ui, view, panel);
            BuildInput(ui, view, panel);
        });

    private static void BuildMessages(UiBuilder ui, HelpConversationViewPresenter view, SceneObject panel)
    {
        var size = new Vector2(Width, 1070);
        SceneObject recess = ui.ListRecess(panel, "Recess", size, new(0, -10)).SceneObject;
        view._emptyHint = ui.Object(recess, "Empty");
        ui.Floating(view._emptyHint, "Picture", "mail", 240, new(0, 90));
        ui.Paragraph(view._emptyHint, "Text", "HELP_CONVERSATION_EMPTY", TextStyle.Label, new(680, 120), new(0, -120));

        view._list = ui.ScrollList(recess, "Messages", size - new Vector2(0, 12), spacing: 18);
        SceneObject rows = view._list.Content!.SceneObject;
        rows.Get<UiColumn>()!.Padding = new Edges(22, 22, 22, 22);

        // AddRow in the presenter writes the player's message into "Bubble/Text" of a copy. The
        // label is not rich, so that markup characters in a message appear as they were typed.
        SceneObject own = BuildBubble(ui, view._ownRowTemplate = ui.Object(rows, "OwnMessage"), isOwn: true);
        AddLines(ui, own, "Text", "", TextStyle.Body).IsRich = false;

        // AddRow leaves the texts of a reply alone, so both labels keep their text ids in each
        // copy.
        SceneObject reply = BuildBubble(ui, view._replyRowTemplate = ui.Object(rows, "Reply"), isOwn: false);
        AddLines(ui, reply, "Sender", "HELP_REPLY_SENDER", TextStyle.Name with { IsHeading = true });
        AddLines(ui, reply, "Text", "HELP_REPLY", TextStyle.Body);
    }

    private static SceneObject BuildBubble(UiBuilder ui, SceneObject row, bool isOwn)
    {
        // The template lies among the visible rows and would show as a blank bubble if it were
        // active. Copies are switched on when they are made.
        row.SetActive(false);
        row.Add<UiColumn>(column =>
        {
            // The indent lies on the side away from the bubble's alignment: an own row has 130 on
            // the left and sits at the right, a reply the other way round.
            column.Padding = new Edges(isOwn ? Indent : 0, 0, isOwn ? 0 : Indent, 0);
            column.Alignment = isOwn ? Alignment.UpperRight : Alignment.UpperLeft;
        });
        SceneObject bubble = ui.Piece(row, "Bubble", isOwn ? "row-own" : "row", scale: 1).SceneObject;
        bubble.Add<UiColumn>(static column => column.Padding = new Edges(32, 26, 32, 26));
        return bubble;
    }

    /// <summary>A text that keeps its letter size and makes its bubble as high as it needs.</summary>
    private static UiText AddLines(UiBuilder ui, SceneObject bubble, string name, string textId, TextStyle style)
    {
        UiText text = ui.Paragraph(bubble, name, textId, style, new(Width - Indent, 60), alignment: TextAlignment.TopLeft);
        (text.SizesItself, text.BalancesLines) = (false, false);
        return text;
    }

    private static void BuildInput(UiBuilder ui, HelpConversationViewPresenter view, SceneObject panel)
    {
        // Field and button share this height, and together they span the list's width: the field
        // runs from -416 to 114, the button from 130 to 416, and 832 / 2 is 416.
        const float y = -640;
        var size = new Vector2(530, 112);
        Vector2 inside = size - new Vector2(48, 0);
        SceneObject field = ui.Recess(panel, "MessageField", size, new(-151, y)).SceneObject;
        // The window is 48 narrower than the field and clips its content, so a long line is cut 24
        // before either edge instead of running over the frame.
        SceneObject window = ui.Object(field, "Window", inside);
        window.Add<UiClip>();
        UiText text = ui.Value(window, "Text", "", TextStyle.Body, inside, alignment: TextAlignment.MiddleLeft);
        (text.SizesItself, text.IsRich) = (false, false);
        UiText hint = ui.Label(window, "Hint", "HELP_MESSAGE_HINT", TextStyle.Label, inside, alignment: TextAlignment.MiddleLeft);
        // Focusing selects nothing, because a text that was not sent returns to this field and the
        // next key would replace it. Focus stays after submitting, so the player can write on
        // while a message is on its way.
        view._input = field.Add<UiInputField>(input =>
        {
            (input.Label, input.Placeholder) = (text, hint.SceneObject);
            (input.SelectsAllOnFocus, input.KeepsFocusOnSubmit) = (false, true);
        });
        view._input.CharacterLimit = SupportConversation.LongestMessage;
        view._sendButton = ui.Button(panel, "SendButton", "HELP_SEND", new(286, 112), new(273, y));
    }
}
