using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>Builds the pages of the tutorial modal. A page is free to use the heights from -440 to 600.</summary>
public static class TutorialPages
{
    /// <summary>The panel that a page fills.</summary>
    public static readonly Vector2 Size = new(960, 1420);

    private const float Top = 596;
    private const float Room = 1030;
    private const float Gap = 44;
    private const float RowWidth = 832;
    private const float PictureWidth = 320;

    /// <summary>A whole page of two to four steps, each a picture beside a text.</summary>
    public static SceneObject Of(string titleId, params (string Picture, string TextId)[] steps)
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage(titleId);
        for (int i = 0; i < steps.Length; i++)
        {
            SceneObject picture = ui.TutorialStep(page, i, steps.Length, steps[i].TextId).Picture;
            ui.Icon(picture, "Icon", steps[i].Picture, Math.Min(220, RowHeight(steps.Length) - 40));
        }

        return page;
    }

    /// <summary>The root of a page with its ribbon; <see cref="LookModals.TitleOf"/> finds the title.</summary>
    public static SceneObject TutorialPage(this UiBuilder ui, string titleId)
    {
        SceneObject page = ui.Root("TutorialPage");
        ui.Ribbon(page, titleId, 630);
        return page;
    }

    /// <summary>Adds one step of a page. Returns the place for its picture, 320 wide, and its text.</summary>
    public static (SceneObject Picture, LocalizedTextPro Text) TutorialStep(
        this UiBuilder ui, SceneObject page, int index, int count, string textId)
    {
        float height = RowHeight(count);
        float top = Top - (index * (height + Gap));
        float side = index % 2 == 0 ? -1 : 1;
        SceneObject row = ui.Recess(page, "Step", new(RowWidth, height), new(0, top - (height / 2))).SceneObject;
        var pictureAt = new Vector2(side * (((RowWidth - PictureWidth) / 2) - 16), 0);
        SceneObject picture = ui.Object(row, "Picture", new(PictureWidth, height), pictureAt);
        var textSize = new Vector2(RowWidth - PictureWidth - 80, height - 40);
        UiText text = ui.Paragraph(row, "Text", textId, TextStyle.Lead, textSize, new(-side * PictureWidth / 2, 0));
        if (index > 0)
            ui.Icon(page, "Arrow", "tutorial-arrow", 88, new(0, top + (Gap / 2)));

        return (picture, text.SceneObject.GetOrAdd<LocalizedTextPro>());
    }

    private static float RowHeight(int count) => (Room - (Gap * (count - 1))) / count;
}
