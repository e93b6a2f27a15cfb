/*
 * Pushes the values of an IPalette into authored lists of graphics, images and texts. Apply pairs
 * each list with one getter and one setter, and ForEach runs the setter on the living entries.
 * Nothing is remembered between calls, so a palette that changes later shows only after another
 * Apply. The level's booster buttons are not in the lists; their controller receives its values at
 * the end.
 */
using Tilewind.Core.Components;
using Tilewind.Levels.Boosters;

namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>Applies a palette's colours and pictures to the parts of a view.</summary>
public sealed class PaletteApplier : QzvComponent
{
    /// <summary>The buttons below the board of a level.</summary>
    [Authored]
    internal BoostButtonsController? _boostButtonsController;

    [Authored]
    internal UiGraphic?[] _colorApplicants = [];

    [Authored]
    internal UiGraphic?[] _color2Applicants = [];

    [Authored]
    internal UiGraphic?[] _color3Applicants = [];

    [Authored]
    internal UiGraphic?[] _color4Applicants = [];

    [Authored]
    internal UiGraphic?[] _color5Applicants = [];

    /// <summary>
    /// Entries lose their current effect when the palette returns null for its material.
    /// </summary>
    [Authored]
    internal UiGraphic?[] _materialApplicants = [];

    /// <summary>
    /// Images in the four numbered sprite lists are switched on or off by whether the palette has
    /// the picture, so other code should not rely on their Enabled flag across an Apply.
    /// </summary>
    [Authored]
    internal UiImage?[] _spriteApplicants = [];

    [Authored]
    internal UiImage?[] _sprite2Applicants = [];

    [Authored]
    internal UiImage?[] _sprite3Applicants = [];

    [Authored]
    internal UiImage?[] _sprite4Applicants = [];

    [Authored]
    internal UiText?[] _textLabelApplicants = [];

    /// <summary>
    /// Takes a plain tint from GetBgColorConfig, not a gradient.
    /// </summary>
    [Authored]
    internal UiGraphic?[] _bgGradientApplicants = [];

    /// <summary>
    /// Unlike the numbered sprite lists, this one and the other background, ribbon and booster
    /// lists leave Enabled alone when the sprite is null.
    /// </summary>
    [Authored]
    internal UiImage?[] _topBgSpriteApplicants = [];

    [Authored]
    internal UiImage?[] _deduriBgApplicants = [];

    [Authored]
    internal UiGraphic?[] _shadowColorApplicants = [];

    [Authored]
    internal UiGraphic?[] _shadow2ColorApplicants = [];

    [Authored]
    internal UiGraphic?[] _settingColorApplicants = [];

    [Authored]
    internal UiText?[] _gradient2Applicants = [];

    [Authored]
    internal UiImage?[] _ribbonSpriteApplicants = [];

    [Authored]
    internal UiImage?[] _boosterSpriteApplicants = [];

    [Authored]
    internal UiImage?[] _boosterBgSpriteApplicants = [];

    /// <summary>
    /// Restyles the listed elements in a fixed order. An element that sits in two lists setting the
    /// same property keeps the later value: a graphic in both _colorApplicants and
    /// _shadowColorApplicants ends in the shadow colour.
    /// </summary>
    public void Apply(IPalette? palette)
    {
        // A missing palette leaves the current look in place instead of clearing it.
        if (palette is null)
            return;

        ForEach(_colorApplicants, palette.GetColor1(), Paint);
        ForEach(_color2Applicants, palette.GetColor2(), Paint);
        ForEach(_color3Applicants, palette.GetColor3(), Paint);
        ForEach(_color4Applicants, palette.GetColor4(), Paint);
        ForEach(_color5Applicants, palette.GetColor5(), Paint);
        ForEach(_materialApplicants, palette.GetMaterial1(), SetEffect);
        ForEach(_spriteApplicants, palette.GetSprite1(), ShowSprite);
        ForEach(_sprite2Applicants, palette.GetSprite2(), ShowSprite);
        ForEach(_sprite3Applicants, palette.GetSprite3(), ShowSprite);
        ForEach(_sprite4Applicants, palette.GetSprite4(), ShowSprite);
        // The two gradient getters feed different lists: GetGradientConfig goes to
        // _textLabelApplicants and GetGradient to _gradient2Applicants.
        ForEach(_textLabelApplicants, palette.GetGradientConfig(), SetGradient);
        ForEach(_bgGradientApplicants, palette.GetBgColorConfig(), Paint);
        ForEach(_topBgSpriteApplicants, palette.GetBgSprite(), SetSprite);
        ForEach(_deduriBgApplicants, palette.GetDeduriBgSprite(), SetSprite);
        ForEach(_shadowColorApplicants, palette.GetShadowColor(), Paint);
        ForEach(_shadow2ColorApplicants, palette.GetShadow2Color(), Paint);
        ForEach(_settingColorApplicants, palette.GetSettingsBgColor(), Paint);
        ForEach(_gradient2Applicants, palette.GetGradient(), SetGradient);
        ForEach(_ribbonSpriteApplicants, palette.GetRibbonSprite(), SetSprite);
        ForEach(_boosterSpriteApplicants, palette.GetBoosterSprite(), SetSprite);
        ForEach(_boosterBgSpriteApplicants, palette.GetBoosterBgSprite(), SetSprite);
        // The background sprite comes before the booster sprite here, the reverse of the two calls
        // above. Both have the same type, so the compiler would not catch a swap. The separator
        // colours are used only in this call.
        _boostButtonsController.OrNull()?.UpdateBoosterSprites(
            palette.GetBoosterBgSprite(),
            palette.GetBoosterSprite(),
            palette.GetSeparatorColor(),
            palette.GetSeparatorShadowColor());
    }

    /// <summary>
    /// The value is read once by the caller and shared by the whole list. The type parameter lets a
    /// list of images or texts use a setter that needs that narrower type.
    /// </summary>
    private static void ForEach<TGraphic, TValue>(TGraphic?[] graphics, TValue value, Action<TGraphic, TValue> set)
        where TGraphic : UiGraphic
    {
        foreach (TGraphic? graphic in graphics)
        {
            // Authored slots can be empty and graphics can be destroyed before the palette is
            // applied, so both cases are passed over.
            if (graphic.IsAlive())
                set(graphic, value);
        }
    }

    private static void Paint(UiGraphic graphic, Tint color) => graphic.Color = color;

    private static void SetEffect(UiGraphic graphic, DrawEffect? effect) => graphic.Effect = effect;

    private static void SetSprite(UiImage image, Sprite? sprite) => image.Sprite = sprite;

    /// <summary>Hides the image when there is no picture.</summary>
    private static void ShowSprite(UiImage image, Sprite? sprite)
    {
        image.Sprite = sprite;
        // Set in both directions, so an image hidden by a palette without this sprite comes back
        // with the next palette that has one.
        image.Enabled = sprite is not null;
    }

    private static void SetGradient(UiText text, TextGradient? gradient)
    {
        // Switched on even when the gradient is null, so the text's gradient mode does not depend
        // on the palette.
        text.UsesGradient = true;
        text.Gradient = gradient;
    }
}
