using System.Numerics;
using ContentTypes = Tilewind.Levels.OutOfMoves.OutOfMovesContentTypes;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The page that names what the player is about to lose.</summary>
internal static class OutOfMovesWarningPages
{
    private const float IconSize = 176;

    private static readonly Vector2 s_card = new(240, 236);
    private static readonly TextStyle s_name = TextStyle.Body with { Size = 34 };

    private static readonly (ContentTypes Type, string Picture)[] s_icons =
    [
        (ContentTypes.DeduriPerks, "gift"),
        (ContentTypes.RoyaleEvent, "balloon"),
        (ContentTypes.CollectionEvent, "cards"),
        (ContentTypes.CompetitionEvent, "trophy"),
        (ContentTypes.DiscoRush, "color_bomb"),
        (ContentTypes.SweepstakesEvent, "star"),
    ];

    public static void Add(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject content)
    {
        SceneObject page = ui.Object(content, "Losses");
        page.SetActive(false);
        OutOfMovesWarnings warnings = view._warnings = page.Add<OutOfMovesWarnings>();
        OutOfMovesPages.AddLead(ui, page, "OOM_LOSSES");
        SceneObject recess = OutOfMovesPages.AddRecess(ui, page);
        SceneObject row = ui.Object(recess, "Row", new(OutOfMovesPages.RecessSize.X, s_card.Y));
        warnings._lossRow = (UiRect)row.Transform;
        row.Add<UiRow>(SetUp);

        UiText streak = AddCard(ui, row, "SuperDiscoBall", "color_bomb_super", out _);
        s_name.ApplyTo(streak);
        streak.SceneObject.Add<LocalizedTextPro>(static text => text._textId = "OOM_SUPER_PINWHEEL");
        view._topSdbParts.Add(streak.Transform.Parent!.SceneObject);

        SceneObject shown = ui.Object(row, "Icons", new(0, s_card.Y));
        shown.Add<UiRow>(SetUp);
        SceneObject waiting = ui.Object(page, "Waiting", s_card);
        waiting.SetActive(false);
        warnings._activeIconsHolder = shown.Transform;
        warnings._inactiveItemsHolder = waiting.Transform;
        warnings._oomWarningIconTemplatePairs = [.. s_icons.Select(icon => AddIcon(ui, waiting, icon.Type, icon.Picture))];

        UiText message = ui.Paragraph(recess, OutOfMovesMotion.Warning, "", TextStyle.Body, new(770, 104), new(0, -124));
        warnings._lossMessageText = message.SceneObject.Add<LocalizedTextPro>();
    }

    private static OomWarningIconTemplatePair AddIcon(UiBuilder ui, SceneObject waiting, ContentTypes type, string picture)
    {
        UiText text = AddCard(ui, waiting, type.ToString(), picture, out UiImage image);
        SceneObject card = text.Transform.Parent!.SceneObject;
        LocalizedTextPro label = text.SceneObject.Add<LocalizedTextPro>();
        if (type == ContentTypes.DeduriPerks)
        {
            // The only loss without a number or a caption of its event.
            s_name.ApplyTo(text);
            label._textId = "OOM_GIFTS";
        }

        OOMGameEventIcon icon = card.Add<OOMGameEventIcon>(added => (added._image, added._localizedTextPro) = (image, label));
        icon._iconType = GameEventIcon.DisplayIconType.OOMWarningIcon;
        return new OomWarningIconTemplatePair { OutOfMovesContentType = type, Icon = icon, IconTransform = card.Transform };
    }

    private static UiText AddCard(UiBuilder ui, SceneObject parent, string name, string picture, out UiImage image)
    {
        SceneObject card = ui.Object(parent, name, s_card);
        card.Add<UiLayoutItem>(static item => item.MinWidth = item.PreferredWidth = s_card.X);
        image = ui.Icon(card, "Icon", picture, IconSize, new(0, 26));
        return ui.Value(card, "Text", "", TextStyle.Amount with { Size = 48 }, new(s_card.X, 56), new(0, -90));
    }

    private static void SetUp(UiRow row) => (row.Alignment, row.SetsHeights) = (Alignment.MiddleCenter, false);
}
