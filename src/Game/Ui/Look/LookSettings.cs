/*
 * Builds three controls for settings screens as extension methods of `UiBuilder`: a stepper, a
 * language row, and the user id with the version. Each method lays out its children under one new
 * root object, then adds the widget component to that root and hands it the parts through its
 * fields. Texts start empty, so whoever holds the returned widget has to supply their content.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Buttons;
using Tilewind.Ui.Widgets.Settings;

namespace Tilewind.Ui.Look;

/// <summary>Builds the controls of settings screens.</summary>
public static class LookSettings
{
    private const float RowHeight = 96;

    /// <summary>A value between a left and a right arrow.</summary>
    public static SettingsSwitcherWidget Stepper(
        this UiBuilder ui, SceneObject parent, string name, float width, Vector2? at = null, int step = 1, bool looped = false)
    {
        SceneObject stepper = ui.Object(parent, name, new Vector2(width, RowHeight), at);
        // For a width of 600 the recess is 504 wide and the arrows sit at -252 and 252, on its
        // ends, so their outer edges meet the edges of the control. The text gets 388.8 and ends
        // 9.6 before each arrow.
        ui.Recess(stepper, "Ground", new Vector2(width - RowHeight, 84));
        var toArrow = new Vector2((width - RowHeight) / 2, 0);
        UiText value = ui.Value(stepper, "Value", "", TextStyle.Heading, new Vector2(width - (2.2f * RowHeight), RowHeight));
        return stepper.Add<SettingsSwitcherWidget>(widget =>
        {
            widget._leftSwitch = ui.RoundButton(stepper, "Left", "step-left", RowHeight, -toArrow);
            widget._rightSwitch = ui.RoundButton(stepper, "Right", "step-right", RowHeight, toArrow);
            // `Label` adds no localisation for an empty text id, so a plain value gets the
            // component here.
            widget._labelLocalizedText = value.SceneObject.Add<LocalizedTextPro>();
            (widget._step, widget._looped) = (step, looped);
        });
    }

    /// <summary>A row of the language list.</summary>
    public static LanguageItemView LanguageRow(
        this UiBuilder ui, SceneObject parent, string name, float width, Vector2? at = null)
    {
        const float flagRoom = 140;
        var size = new Vector2(width, RowHeight);
        SceneObject row = ui.Row(parent, name, size, at).SceneObject;
        row.KeepSize(width, RowHeight);
        row.Add<UiPressLook>();
        row.Add<ButtonSound>();
        SceneObject mark = ui.Piece(row, "Current", "row-own", scale: row.Get<UiImage>()!.BorderScale).SceneObject;
        ui.Icon(mark, "Check", "check", 56, (size / 2) - new Vector2(26, 18));
        // The text runs from 140 after the left edge to 24 before the right one; its centre moves
        // right by 58 to match. The flag is centred in the 140 that are left free.
        var room = new Vector2(width - flagRoom - 24, RowHeight);
        UiText text = ui.Value(row, "Name", "", TextStyle.Heading, room, new((flagRoom - 24) / 2, 0), TextAlignment.MiddleLeft);
        return row.Add<LanguageItemView>(view =>
        {
            view._currentMark = mark;
            view._flagImage = ui.Flag(row, "Flag", 76, new Vector2((flagRoom - width) / 2, 2));
            view._flagImage.Enabled = true;
            view._languageText = text.SceneObject.Add<LocalizedTextPro>();
            view._selectButton = row.Add<UiButton>();
        });
    }

    /// <summary>The user id above the version of the build; a tap copies the id.</summary>
    public static UserIdVersionWidget UserIdAndVersion(
        this UiBuilder ui, SceneObject parent, string name, float width, Vector2? at = null)
    {
        SceneObject lines = ui.Object(parent, name, new Vector2(width, RowHeight), at);
        lines.Add<Touchable>();
        lines.Add<ButtonSound>();
        return lines.Add<UserIdVersionWidget>(widget =>
        {
            // No size is given, so each line takes 90% of the parent's width, or 800 if that width
            // is not positive.
            widget._yourUid = ui.Value(lines, "UserId", "", TextStyle.Small, at: new Vector2(0, 20));
            widget._versionText = ui.Value(lines, "Version", "", TextStyle.Small, at: new Vector2(0, -20));
            widget._userIdButton = lines.Add<UiButton>();
            widget._floatingTextTransform = lines.Transform;
        });
    }
}
