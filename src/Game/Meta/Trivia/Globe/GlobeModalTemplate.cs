/*
 * Builds the object tree of the globe modal and connects its parts to the authored fields of the
 * presenter, the scenery, the markers, the guide and the swipe hint. Build is the entry; the
 * helpers below it make one branch each and mostly return the component or object that the caller
 * stores. Parts that appear later, such as pop-ups, sparkles and the swipe hint, are built
 * inactive and switched on by their owners. Offsets count from an anchor with y upwards, so a
 * negative y below a top anchor lies on the screen.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Content;
using Tilewind.Ui.Look;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Trivia.Globe;

[Template("GlobeModal")]
internal static class GlobeModalTemplate
{
    /// <summary>
    /// The middle of the lower edge. Buttons and guide hang on it, so they keep their distance from
    /// that edge on screens of any height.
    /// </summary>
    private static readonly Vector2 s_foot = new(0.5f, 0);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        var view = root.Add<GlobeViewPresenter>();
        // Just a reference to the template. The presenter makes its own copy outside the interface
        // and destroys it again.
        view._environmentTemplate = Templates.Get(GlobeEnvironmentTemplate.Name)!;
        SceneObject content = ui.Object(root, "Content");
        ui.Image(content, "Sky", LookPictures.Find("globe-sky"));
        AddStars(ui, content);
        view._scenery = Scenery(ui, content);
        view._swipeHint = SwipeHint(ui, content);
        view._guide = Guide(ui, content);

        SceneObject title = Banner(ui, content, "Title", "GLOBE_TITLE");
        // The title and the buttons form one set, because the presenter hides them together during
        // the intro, a drag and the sent state.
        view._toHideOnRotationHolders = [title, Buttons(ui, view, content)];
        // Takes the same place as the title, which the sent state switches off as it switches this
        // on.
        view._challengeSentHolders = [Banner(ui, content, "Sent", "GLOBE_CHALLENGE_SENT")];

        // OnShow turns this area off, and the sent state turns it on to hold back touches while
        // the gift flies.
        view._touchBlocker = ui.TouchArea(content).SceneObject;
        view._loadingScreenHolder = ui.Object(content, "Loading");
        // Gives the loading screen a touch area of its own, which is there only while the screen
        // is active.
        ui.TouchArea(view._loadingScreenHolder);
        ui.Icon(view._loadingScreenHolder, "Wheel", "pinwheel", 160).SceneObject.Add<TurningWheel>();

        LookButton close = ui.CloseButton(content);
        close.Rect.AnchoredPosition = new Vector2(-84, -96);
        view.CloseButton = close;
        return root;
    }

    /// <summary>
    /// The picture is 1080 by 1920 units, so it must not catch the pointer, or it would take drags
    /// meant for the globe.
    /// </summary>
    private static void AddStars(UiBuilder ui, SceneObject content) =>
        ui.Image(content, "Stars", LookPictures.Find("globe-stars"), new(1080, 1920)).CatchesPointer = false;

    private static SceneObject Banner(UiBuilder ui, SceneObject content, string name, string textId)
    {
        UiImage ribbon = ui.Piece(content, name, "ribbon", new(620, 130), new(0, -100), scale: 1);
        // Equal anchors at the middle of the upper edge keep the ribbon 100 units below it. The
        // text is 550 wide in a ribbon of 620, which leaves 35 on each side.
        ribbon.Rect.AnchorMin = ribbon.Rect.AnchorMax = new Vector2(0.5f, 1);
        ui.Label(ribbon.SceneObject, "Text", textId, TextStyle.Ribbon with { Size = 62 }, new(550, 130), new(0, 7));
        return ribbon.SceneObject;
    }

    private static SceneObject Buttons(UiBuilder ui, GlobeViewPresenter view, SceneObject content)
    {
        SceneObject buttons = ui.Object(content, "Buttons", new(1000, 320), new(0, 200));
        var rect = (UiRect)buttons.Transform;
        rect.AnchorMin = rect.AnchorMax = s_foot;

        // The two lines below make room for the avatar. The button reaches from -300 to 300 and
        // the avatar, 124 wide at -204, from -266 to -142. Narrowing the centred label holder by
        // 150 and moving it by 70 pulls its left edge in by 145 and its right edge by 5.
        LookButton send = ui.MainButton(buttons, "SendButton", "GLOBE_SEND", 600, new(0, 70));
        ((UiRect)send.Label!.Transform.Parent!).SizeDelta -= new Vector2(150, 0);
        ((UiRect)send.Label.Transform.Parent!).AnchoredPosition += new Vector2(70, 0);
        view._sendChallengeButton = send;
        view._sendChallengeAvatar = ui.PlayerAvatar(send.SceneObject, "Avatar", 124, new(-204, 8), hasFlag: true);
        view._otherPlayersButton = ui.Button(
            buttons, "OtherPlayersButton", "GLOBE_OTHER_PLAYERS", new(500, 108), new(0, -92), ButtonKind.Secondary, "team");
        // A bare point for the offline message. It lies 30 above the holder's upper edge, which is
        // 160 from the middle.
        view._floatingTextAnchor = ui.Object(buttons, "FloatingTextAnchor", Vector2.Zero, new(0, 190)).Transform;
        return buttons;
    }

    private static GlobeScenery Scenery(UiBuilder ui, SceneObject content)
    {
        SceneObject root = ui.Object(content, "Globe");
        return root.Add<GlobeScenery>(scenery =>
        {
            // The glow is 1400 wide and the shade 1024, both multiples of OutlineSize.
            // GlobeScenery.Follow gives them one common scale, so they keep their overlap with the
            // ball: at 0.8 they measure 1120 and about 819.
            Transform glow = ui.Icon(root, "Glow", "globe-glow", GlobeScenery.OutlineSize * 1.4f).Transform;
            scenery._view = ui.Object(root, "Ball").Add<UiCameraView>(static ball => ball.CatchesPointer = false);
            scenery._outlines = [glow, ui.Icon(root, "Shade", "globe-shade", GlobeScenery.OutlineSize * 1.024f).Transform];

            SceneObject clouds = ui.Object(root, "Clouds");
            // One group lets the intro fade and scale the clouds together. Scaling from the middle
            // also drives them apart: at the last scale of 3.2 the cloud at (-280, 330) has moved
            // to (-896, 1056).
            scenery._clouds = clouds.Add<UiGroup>();
            foreach (Vector2 place in (Vector2[])[new(-280, 330), new(310, 190), new(-330, -120), new(270, -340)])
                ui.Icon(clouds, "Cloud", "globe-cloud", 640, place);

            scenery._markersRoot = ui.Object(root, "Markers").Transform;
            // Stays inactive beside the markers' root. GlobeScenery.CreateMarker copies it there
            // and activates the copy.
            scenery._markerTemplate = Marker(ui, root);
        });
    }

    /// <summary>A hidden part that springs up from a point; its content is placed from there.</summary>
    private static PopUpPart PopUp(UiBuilder ui, SceneObject parent, string name, Vector2 foot)
    {
        SceneObject part = ui.Object(parent, name, Vector2.Zero, foot);
        part.SetActive(false);
        return part.Add<PopUpPart>();
    }

    /// <summary>
    /// The parts are stacked by their feet. The pin, 180 high around 82, ends at 172; the card
    /// starts from 176 and its paper, 164 high around 86, ends at 344; the greeting starts from
    /// 346. A change of one height has to be carried on to the feet above it.
    /// </summary>
    private static ChallengeLocationMarker Marker(UiBuilder ui, SceneObject parent)
    {
        SceneObject root = ui.Object(parent, "Marker", Vector2.Zero);
        root.SetActive(false);
        var marker = root.Add<ChallengeLocationMarker>();
        marker._pin = PopUp(ui, root, "Stand", Vector2.Zero);
        LookButton pin = ui.IconButton(marker._pin.SceneObject, "Pin", "globe-pin", 180, new(0, 82)).WithoutTapSound();
        marker._markerButton = pin;
        marker._selectedPin = ui.Icon(pin.SceneObject, "Selected", "globe-pin-on", 180).SceneObject;
        marker._asyncAvatar = ui.PlayerAvatar(pin.SceneObject, "Avatar", 104, new(0, 20), hasFlag: true);
        marker._selectionParticlesHolder = Burst(ui, pin.SceneObject);

        marker._card = PopUp(ui, root, "Card", new(0, 176));
        SceneObject card = ui.Piece(marker._card.SceneObject, "Paper", "row", new(500, 164), new(0, 86)).SceneObject;
        // The column only places the texts and leaves them their own sizes. Their heights of 56,
        // 46 and 38 add up to 140, which fits the paper's 164.
        card.Add<UiColumn>(static column =>
        {
            column.Alignment = Alignment.MiddleCenter;
            column.SetsWidths = column.SetsHeights = false;
        });
        marker._playerName = ui.Value(card, "Name", "", TextStyle.Name with { Size = 44 }, new(460, 56));
        // The width is fixed at 460, so a longer name is cut with dots instead of running over the
        // paper.
        marker._playerName.Overflow = TextOverflow.Ellipsis;
        marker._countryText = ui.Label(card, "Country", "", TextStyle.Body, new(460, 46)).Localized();
        marker._challengesPlayed = ui.Label(card, "Played", "CHALLENGE_TIMES_PLAYED", TextStyle.Small, new(460, 38)).Localized();

        marker._greetingSpeechBubble = PopUp(ui, root, "Greeting", new(0, 346));
        marker._greetingText = ui.Bubble(marker._greetingSpeechBubble.SceneObject, "Bubble", "", new(460, 104), new(0, 84))
            .Localized();
        return marker;
    }

    /// <summary>Sparkles that fly once whenever their object is activated.</summary>
    private static SceneObject Burst(UiBuilder ui, SceneObject parent)
    {
        SceneObject holder = ui.Object(parent, "Sparkles", Vector2.Zero);
        holder.SetActive(false);
        ParticleEffect sparkles = ui.Sparkles(holder, 50);
        // One burst of 14 with no steady flow and no loop, so nothing more comes until the holder
        // is activated again. At a steady 320 units a second, a life of 0.7 seconds carries a
        // sparkle 224 units.
        sparkles.Recipe = sparkles.Recipe with { Burst = 14, PerSecond = 0, Loops = false, Speed = (160, 320), Life = 0.7f };
        return holder;
    }

    private static GlobeSwipeHint SwipeHint(UiBuilder ui, SceneObject content)
    {
        SceneObject root = ui.Object(content, "SwipeHint", Vector2.Zero, new(0, -300));
        root.SetActive(false);
        ui.Icon(root, "Arrows", "globe-arrows", 520);
        // GlobeSwipeHint animates just the hand's x, so the height given here stays during the
        // swipe.
        return root.Add<GlobeSwipeHint>(hint => hint._hand = ui.Icon(root, "Hand", "tutorial-hand", 170, new(0, -76)).Rect);
    }

    private static GlobeGuide Guide(UiBuilder ui, SceneObject content)
    {
        SceneObject root = ui.Object(content, "Guide", Vector2.Zero, new(-380, 470));
        var rect = (UiRect)root.Transform;
        rect.AnchorMin = rect.AnchorMax = s_foot;
        return root.Add<GlobeGuide>(guide =>
        {
            guide._characterSkeleton = ui.Object(root, "Figure", new(280, 300)).Add<SkeletonView>(static figure =>
            {
                // Without a built-in content folder the rig is null.
                figure.Rig = BuiltInContent.Folder?.ReadRig("GlobeGuide");
                figure.CatchesPointer = false;
            });
            guide._characterSpeechBubble = PopUp(ui, root, "Speech", new(150, -30));
            // The bubble is 640 wide around 330, so it runs from 10 to 650 to the right of its
            // springing point. With the guide at -380 and the point at 150, that is -220 to 420
            // from the screen's middle.
            UiImage bubble = ui.Piece(guide._characterSpeechBubble.SceneObject, "Bubble", "bubble", new(640, 110), new(330, 0));
            ui.Paragraph(bubble.SceneObject, "Text", "GLOBE_GUIDE_SPEECH", TextStyle.Body, new(596, 92));

            guide._giftStartPoint = ui.Object(root, "Hand", Vector2.Zero, new(110, 50)).Transform;
            guide._giftRoot = ui.Icon(root, "Gift", "gift", 140).Transform;
            // A child of the gift, so the sparkles fly from wherever the gift is at that moment.
            guide._giftFx = Burst(ui, guide._giftRoot.SceneObject);
        });
    }
}
