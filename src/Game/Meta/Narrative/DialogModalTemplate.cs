/*
 * Builds the dialog modal in code and wires its parts into the fields of the view components.
 * Build makes the modal itself, with private helpers for the header, the bubble and the name tag.
 * BuildSpeaker makes a single speaker for the character templates. Both take their height from
 * Ground, so that speakers stand level with the front slots.
 */
using System.Numerics;
using Tilewind.Meta.Episodes.Scenes;
using Tilewind.Meta.Tutorials;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Narrative;

[Template("DialogModal")]
internal static class DialogModalTemplate
{
    private const float Ground = -640;
    private const float SlideSeconds = 0.3f;
    private static readonly Vector2 s_bubbleSize = new(920, 250);
    private static readonly Vector2 s_tagSize = new(300, 80);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        var view = root.Add<DialogModalViewPresenter>();
        SceneObject content = ui.Object(root, "Content");
        view._group = content.Add<UiGroup>();
        ui.Dimmer(content);
        view._dialogHeader = AddHeader(ui, content);
        view._messageManager = content.Add<CustomMessageManager>(messages =>
        {
            // The two lists read side by side. The places 290 from the centre have full scale,
            // while the two at 120 stand 60 higher at a scale of 0.85, so they look farther back.
            messages._fixedPlaces = [new(-290, Ground), new(290, Ground), new(-120, Ground + 60), new(120, Ground + 60)];
            messages._characterScales = [1, 1, 0.85f, 0.85f];
            messages._charactersHolder = ui.Object(content, "Characters", Vector2.Zero).Transform;
            messages._messagesHolder = ui.Object(content, "Messages", Vector2.Zero).Transform;
            messages._messagePrefab = AddBubble(ui, content);
        });
        SceneObject rays = ui.Icon(content, "Rays", "rays", 260).SceneObject;
        rays.Add<TurningWheel>(static wheel => wheel._secondsPerTurn = 12);
        // This is only a template, so it stays hidden. A phrase picks it by the object's name,
        // "Rays", so renaming the object breaks that match.
        rays.SetActive(false);
        view._specialFXSerialized = [rays];
        ui.Label(content, "Hint", "DIALOG_TAP_TO_CONTINUE", TextStyle.Tip, new Vector2(900, 80), new Vector2(0, -870));
        // The touch area hangs on the root and not on the content, which keeps it outside the
        // group that the presenter fades.
        SceneObject area = ui.Object(root, "DialogButton");
        ui.TouchArea(area);
        view._okButton = area.Add<UiButton>();
        return root;
    }

    /// <summary>A speaker whose origin is between its feet.</summary>
    public static SceneObject BuildSpeaker(UiBuilder ui, Character character, float x, SpeechBubbleColorPalette palette)
    {
        const float height = 460;
        SceneObject root = ui.Root(size: Vector2.Zero);
        root.Add<NarrativeCharacterWidget>(widget =>
        {
            // The offset of half the height, 230, puts the figure's lower edge at the root's
            // origin.
            widget._skeletonGraphic = ui.Speaker(root, character, height, new Vector2(0, height / 2));
            widget._showDuration = widget._hideDuration = SlideSeconds;
            (widget._shownPosition, widget._speechBubbleColorPalette) = (new Vector2(x, Ground), palette);
        });
        return root;
    }

    /// <summary>
    /// Both holders are built here, and DialogHeaderView.RefreshForType decides which one shows.
    /// </summary>
    private static DialogHeaderView AddHeader(UiBuilder ui, SceneObject parent)
    {
        SceneObject root = ui.Object(parent, "Header", Vector2.Zero, new Vector2(0, 620));
        var view = root.Add<DialogHeaderView>();
        view._completionHeaderHolder = ui.Icon(root, "Stories", "map", 200).SceneObject;
        SceneObject panel = view._competitionHeaderHolder = ui.Panel(root, "Competition", new Vector2(900, 240)).SceneObject;
        view._competitionHeaderTitle = AddLine("Title", TextStyle.Amount, 30);
        view._competitionHeaderSubTitle = AddLine("Subtitle", TextStyle.Label, -36);
        view._leagueImage = ui.Icon(panel, "League", "trophy", 130, new Vector2(-320, 0));
        return view;

        LocalizedTextPro AddLine(string name, TextStyle style, float y) =>
            ui.Value(panel, name, "", style, new Vector2(560, 70), new Vector2(60, y)).Localized();
    }

    private static GenericNarrativeMessage AddBubble(UiBuilder ui, SceneObject parent)
    {
        SceneObject bubble = ui.Piece(parent, "Message", "bubble", s_bubbleSize).SceneObject;
        // Inactive because it serves as the template for messages. GenericNarrativeMessage.Show
        // activates a bubble.
        bubble.SetActive(false);
        return bubble.Add<GenericNarrativeMessage>(message =>
        {
            // GetSettings throws for a palette without an entry, so a speaker with a new palette
            // needs a line here as well.
            message._narrativeSettings = bubble.Add<GlobalNarrativeSettings>(static settings => settings._colorSettingsList =
            [
                Colors(SpeechBubbleColorPalette.Blue, "3AA5E6", LookColors.BlueEdge),
                Colors(SpeechBubbleColorPalette.Red, "F0705A", LookColors.RedEdge),
            ]);
            // The tip hangs under the bubble: with a height of 250 its centre is at -125 - 20 =
            // -145.
            message._tipHolderTransform =
                ui.Icon(bubble, "Tip", "bubble-tail", 62, new Vector2(0, (-s_bubbleSize.Y / 2) - 20)).Rect;
            message._tipHolderTransform.SizeDelta = new Vector2(62, 52);
            // The text id only fills the template, as Show sets the phrase's own.
            message._messageText = ui.Paragraph(
                bubble, "Text", "STORY_10_1", TutorialLook.Speech, s_bubbleSize - new Vector2(80, 70), new Vector2(0, -8))
                .SceneObject.Get<LocalizedTextPro>()!;
            // The tag is centred on the bubble's upper edge, at y 125. SetFlip mirrors its x of
            // -270 for speakers on the right.
            AddTag(ui, message, ui.Object(bubble, "Tag", s_tagSize, new Vector2(-270, s_bubbleSize.Y / 2)));
        });

        static SpeechBubbleColorSettings Colors(SpeechBubbleColorPalette palette, string tag, Tint edge) =>
            new(palette, LookColors.Ink, Tint.Parse(tag), edge.WithAlpha(0.4f), edge);
    }

    /// <summary>
    /// Stacks three copies of one picture. The face is 290 by 70 on an outline of 300 by 80, which
    /// leaves a border of 5 on each side, and the shadow lies 6 lower.
    /// </summary>
    private static void AddTag(UiBuilder ui, GenericNarrativeMessage message, SceneObject tag)
    {
        message._tagHolderTransform = (UiRect)tag.Transform;
        message._tagShadow = ui.Piece(tag, "Shadow", "name-tag", s_tagSize, new Vector2(0, -6), scale: 1);
        message._tagOutline = ui.Piece(tag, "Outline", "name-tag", s_tagSize, scale: 1);
        message._tagBackground = ui.Piece(tag, "Face", "name-tag", s_tagSize - new Vector2(10), scale: 1);
        message._tagText =
            ui.Label(tag, "Name", "DIALOG_PENGUIN", TextStyle.Tip, new(260, 60), new(0, 2)).SceneObject.Get<LocalizedTextPro>()!;
    }
}
