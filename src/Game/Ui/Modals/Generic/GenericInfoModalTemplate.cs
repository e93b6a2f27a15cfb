/*
 * Builds the scene tree of the info modal and stores its parts in the fields of
 * GenericInfoViewPresenter. Build makes one column, to which AddPicture, AddTexts and AddButton
 * append in that order. AddPresets must run last, because it reads the button image, the labels
 * and the countdown that the earlier steps have stored in the view.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Presets;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>A picture above a description and one main button.</summary>
[Template("GenericInfoModal")]
internal static class GenericInfoModalTemplate
{
    /// <summary>
    /// Shared by the column, the subtitle and the button holder; the description is 32 narrower, so
    /// 800.
    /// </summary>
    private const float Width = 832;

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<GenericInfoViewPresenter>("GENERIC_OK", new(960, 1130), (view, panel) =>
        {
            SceneObject column = ui.FittedColumn(panel, Width, spacing: 28, margin: 192, drop: 24);
            // The view shows either these holders or the loading cover. The info button belongs to
            // neither list, so the view has to switch it separately.
            view._contentModeHolders = [column];
            view._loadingModeHolders = [ui.LoadingCover(panel)];
            // The dimmer is found by name beside the panel, so renaming it in the modal's frame
            // would break this line.
            view._scrimButton = panel.Transform.Parent!.Find("Dimmer")!.SceneObject.Add<UiButton>();
            view._headerImages = [panel.Transform.Find("Ribbon")!.SceneObject.Get<UiImage>()!];
            view._titleText = LookModals.TitleOf(panel);
            view._infoButton = ui.IconButton(panel, "InfoButton", "info", 112);
            // Both anchors are the same point, (0, 1), and the position below is an offset from
            // it.
            view._infoButton.Rect.AnchorMin = view._infoButton.Rect.AnchorMax = Vector2.UnitY;
            view._infoButton.Rect.AnchoredPosition = new Vector2(22, -11);
            AddPicture(ui, view, column);
            AddTexts(ui, view, column);
            AddButton(ui, view, column);
            AddPresets(view);
        });

    private static void AddPicture(UiBuilder ui, GenericInfoViewPresenter view, SceneObject column)
    {
        Vector2 size = InfoPictures.Size;
        SceneObject picture = ui.Object(column, "Picture", size);
        picture.KeepSize(size.X, size.Y);
        SceneObject window = ui.Object(picture, "Window", size);
        // The view turns this clip off when a configuration sets ForceDisableContentMask.
        view._rectMask2D = window.Add<UiClip>(static clip => clip.Radius = 38);

        // The ground keeps its round corners when the content may reach beyond the window.
        SceneObject sky = ui.Object(window, "Sky", size);
        sky.Add<UiClip>(static clip => clip.Radius = 38);
        view._bgImages = [ui.Image(sky, "Ground", LookPictures.Find("info-sky"))];
        view._contentImage = ui.Image(window, "Image", null, size);
        view._contentImageAspectRatioFitter = view._contentImage.SceneObject.Add<UiKeepRatio>();
        view._contentRoot = ui.Object(window, "ContentRoot", size).Transform;
        // The border is 8 larger than the picture in both directions. It hangs on the picture and
        // not on the window, so the window's clip does not cut it, and it lets taps through to the
        // content.
        UiImage border = ui.Piece(picture, "Border", "info-border", size + new Vector2(8), scale: 1);
        border.CatchesPointer = false;
        view._contentBorder = border.SceneObject;

        // The plate's height follows from the picture size: for a picture 500 high, y would be 8 -
        // 250 = -242.
        UiText time = ui.TimePlate(picture, "Timer", "", 260, new(0, 8 - (size.Y / 2)));
        // The view hides the label's parent, so that the plate goes together with the time.
        view._timerHolder = time.Transform.Parent!.SceneObject;
        // The countdown sits on the same object as its label, which is where AddPreset looks for
        // the UiText.
        view._clockCountdownText = time.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);
    }

    private static void AddTexts(UiBuilder ui, GenericInfoViewPresenter view, SceneObject column)
    {
        UiText subtitle = ui.Label(column, "Subtitle", "", TextStyle.Heading with { Size = 46 }, new(Width, 64));
        subtitle.SceneObject.KeepSize(Width, 64);
        view._subtitleText = subtitle.SceneObject.Add<LocalizedTextPro>();
        // The raw label is kept beside the localised one because the view sets the inline pictures
        // on it directly.
        view._contentTextRaw = ui.Paragraph(column, "Description", "", TextStyle.Lead, new(Width - 32, 190));
        view._contentTextRaw.SceneObject.KeepSize(Width - 32, 190);
        view._contentText = view._contentTextRaw.SceneObject.Add<LocalizedTextPro>();
    }

    private static void AddButton(UiBuilder ui, GenericInfoViewPresenter view, SceneObject column)
    {
        // Hiding the primary button means hiding this holder, and the holder keeps its own size in
        // the column.
        SceneObject holder = view._buttonHolder = ui.Object(column, "Action", new(Width, 162));
        holder.KeepSize(Width, 162);
        LookButton button = ui.MainButton(holder, "ActionButton", "GENERIC_OK");
        view._actionButton = button;
        view._buttonImages = [(UiImage)button.Face!];
        view._buttonText = button.Label!.SceneObject.Get<LocalizedTextPro>()!;
        // Extra button content is copied in beside the label, under the same parent.
        view._actionButtonContentRoot = button.Label.Transform.Parent!;
        view._floatingTextAnchor = ui.Object(holder, "FloatingTextAnchor", Vector2.Zero, new(0, 130)).Transform;
    }

    private static void AddPresets(GenericInfoViewPresenter view)
    {
        // Records the look as built, before a configuration has changed it. The view falls back on
        // these values, so a feature that leaves out a sprite or preset does not inherit those of
        // the model shown before it.
        view._defaults = new GenericInfoModalConfig
        {
            ButtonSprite = view._buttonImages[0].Sprite,
            TitleStylePreset = AddPreset(view._titleText, out view._titleTextPresetComponent),
            SubtitleStylePreset = AddPreset(view._subtitleText, out view._subtitleTextPresetComponent),
            ContentStylePreset = AddPreset(view._contentText, out view._contentTextPresetComponent),
            ButtonStylePreset = AddPreset(view._buttonText, out view._buttonTextPresetComponent),
            ClockStylePreset = AddPreset(view._clockCountdownText, out view._clockTextPresetComponent),
        };
    }

    /// <summary>Lets a label take presets, and returns the preset that restores its present look.</summary>
    private static RichTextStylePreset AddPreset(Component label, out RichTextPresetComponent presets)
    {
        presets = label.SceneObject.Add<RichTextPresetComponent>();
        // The label's object must already carry a UiText, because its font, ink and colours are
        // read here.
        UiText text = label.SceneObject.Get<UiText>()!;
        return new RichTextStylePreset
        {
            FontAsset = text.Font,
            MaterialPreset = text.Ink,
            VertexColor = text.Color,
            UseColorGradient = text.UsesGradient,
            ColorGradientPreset = text.Gradient,
        };
    }
}
