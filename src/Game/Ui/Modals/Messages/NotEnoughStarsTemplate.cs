/*
 * Builds a modal whose picture shows a board of nine pieces, an arrow and a star, above a message
 * and a continue button. The title and the button are handed to the view, which changes the one
 * and listens to the other.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Ui.Modals.Messages;

/// <summary>Shows a board that turns into a star.</summary>
[Template("NotEnoughStarsModal")]
internal static class NotEnoughStarsTemplate
{
    /// <summary>
    /// Each entry completes an icon name, such as piece_red.
    /// </summary>
    private static readonly string[] s_pieces =
        ["red", "blue", "green", "yellow", "yellow", "yellow", "green", "red", "blue"];

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<NotEnoughStarsViewPresenter>("EARN_STARS", new(920, 940), (view, panel) =>
        {
            view._title = LookModals.TitleOf(panel);
            SceneObject picture = ui.Recess(panel, "Picture", new(792, 380), new(0, 170)).SceneObject;
            SceneObject board = ui.Piece(picture, "Board", "board", new(296), new(-210, 0)).SceneObject;
            // Centres the pieces on the board, 84 apart: i = 5 is column 2 of row 1, which gives
            // the offset (84, 0).
            for (int i = 0; i < s_pieces.Length; i++)
                ui.Icon(board, "Piece", "piece_" + s_pieces[i], 82, new Vector2((i % 3) - 1, (i / 3) - 1) * 84);

            ui.Icon(picture, "Arrow", "tutorial-arrow", 110, new(20, 0)).Transform.LocalAngle = 90;
            ui.Floating(picture, "Star", "star", 250, new(226, 10));
            ui.Paragraph(panel, "Message", "EARN_STARS_MESSAGE", TextStyle.Lead, new(770, 160), new(0, -120));
            view._continueButton = ui.MainButton(panel, "ContinueButton", "GENERIC_MODAL_CONTINUE", at: new(0, -310));
        });
}
