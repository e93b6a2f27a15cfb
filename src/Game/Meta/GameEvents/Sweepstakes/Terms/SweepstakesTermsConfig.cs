/*
 * Builds the terms page that comes with the game, as a tutorial page with one recess for each
 * entry of s_terms, holding a picture and a text. The asset is registered under Name, which the
 * terms model returns as its config name.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Terms;

[DataAsset(Name)]
internal static class SweepstakesTermsConfig
{
    public const string Name = "GenericTutorialModalConfig_SweepstakesTerms";

    private static readonly (string Picture, string TextId)[] s_terms =
    [
        ("coins", "SWEEPSTAKES_TERMS_PRIZES"),
        ("ticket", "SWEEPSTAKES_TERMS_NO_DRAW"),
        ("clock", "SWEEPSTAKES_TERMS_PAYMENT"),
        ("mail", "SWEEPSTAKES_TERMS_EMAIL"),
    ];

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage("SWEEPSTAKES_TERMS");
        foreach ((int index, (string picture, string textId)) in s_terms.Index())
        {
            // Rows are 240 high and 260 apart, which leaves gaps of 20: the four stand at 472,
            // 212, -48 and -308.
            SceneObject term = ui.Recess(page, "Term", new(832, 240), new(0, 472 - (index * 260))).SceneObject;
            ui.Icon(term, "Icon", picture, 132, new(-322, 0));
            TextStyle style = TextStyle.Body with { Size = 34 };
            ui.Paragraph(term, "Text", textId, style, new(620, 212), new(80, 0), TextAlignment.MiddleLeft);
        }

        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
