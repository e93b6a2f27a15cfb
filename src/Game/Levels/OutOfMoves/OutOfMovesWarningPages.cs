/*
 * Builds the losses page of the out-of-moves view: a recess that holds a row of stake cards and a
 * message. Add creates the objects and hands the row and the message text to the
 * OutOfMovesWarnings component, which fills them when it is shown. Fill is the callback that lays
 * out a card of the row.
 */
using System.Numerics;
using Tilewind.Levels.Stakes;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The page that names what the player is about to lose.</summary>
internal static class OutOfMovesWarningPages
{
    private const float IconSize = 176;
    private const float RowWidth = 800;

    private static readonly Vector2 s_card = new(240, 236);
    private static readonly Vector2 s_text = new(0, -90);

    public static void Add(UiBuilder ui, OutOfMovesViewPresenter view, SceneObject content)
    {
        SceneObject page = ui.Object(content, "Losses");
        // The page stays hidden until OutOfMovesWarnings.Show activates it.
        page.SetActive(false);
        OutOfMovesWarnings warnings = view._warnings = page.Add<OutOfMovesWarnings>();
        OutOfMovesPages.AddLead(ui, page, "OOM_LOSSES");
        SceneObject recess = OutOfMovesPages.AddRecess(ui, page);
        warnings._lossRow = ui.StakeRow(recess, RowWidth, s_card, (card, stake) => Fill(ui, card, stake));
        UiText message = ui.Paragraph(recess, OutOfMovesMotion.Warning, "", TextStyle.Body, new(770, 104), new(0, -124));
        warnings._lossMessageText = message.SceneObject.Add<LocalizedTextPro>();
    }

    private static void Fill(UiBuilder ui, SceneObject card, StakeCard stake)
    {
        // The amount and the name get the same box, 240 by 56 at s_text, so they overlap if both
        // hold text.
        var size = new Vector2(s_card.X, 56);
        stake._picture = ui.Icon(card, "Icon", "", IconSize, new(0, 26));
        stake._amount = ui.Value(card, "Amount", "", TextStyle.Amount with { Size = 48 }, size, s_text);
        UiText name = ui.Label(card, "Name", "OOM_GIFTS", TextStyle.Body with { Size = 34 }, size, s_text);
        stake._name = name.SceneObject.Get<LocalizedTextPro>();
    }
}
