/*
 * Stores a complete set of palette values and hands them out unchanged through IPalette. The
 * getters are plain reads with no fallback, so an unset sprite, gradient or effect reaches the
 * caller as null, while an unset tint is white. PaletteApplier consumes them and decides what a
 * null means for each kind of element. The numbered getters hide which picture they return, so the
 * fields carry the descriptive names and the getters form the mapping.
 */
namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>The palette asset of a timed event or of the HUD.</summary>
public sealed class PaletteSettings : IPalette
{
    /// <summary>
    /// White is the starting value of the tints here, so a colour that was not filled in paints its
    /// graphics white and not transparent.
    /// </summary>
    [Authored]
    internal Tint _color1 = Tint.White;

    [Authored]
    internal Tint _color2 = Tint.White;

    [Authored]
    internal Tint _color3 = Tint.White;

    [Authored]
    internal Tint _color4 = Tint.White;

    [Authored]
    internal Tint _color5 = Tint.White;

    /// <summary>
    /// Returned as sprite 1. When it is null, PaletteApplier hides the images of that group; the
    /// same holds for the hat, star and stamp sprites.
    /// </summary>
    [Authored]
    internal Sprite? _progressBarSprite;

    [Authored]
    internal Sprite? _hatSprite;

    [Authored]
    internal Sprite? _starSprite;

    [Authored]
    internal Sprite? _stampSprite;

    /// <summary>
    /// Served by GetGradient, whereas _gradientConfig below is served by GetGradientConfig; they
    /// reach different groups of texts.
    /// </summary>
    [Authored]
    internal TextGradient? _gradient;

    [Authored]
    internal Sprite? _ribbonSprite;

    [Authored]
    internal TextGradient? _gradientConfig;

    [Authored]
    internal Sprite? _topElementBgSprite;

    [Authored]
    internal Sprite? _deduriBgSprite;

    [Authored]
    internal Sprite? _boosterHighlightSprite;

    [Authored]
    internal Sprite? _boosterBgSprite;

    [Authored]
    internal Tint _settingsBgColor = Tint.White;

    [Authored]
    internal Tint _shadowColor = Tint.White;

    [Authored]
    internal Tint _shadow2Color = Tint.White;

    [Authored]
    internal Tint _bgColor = Tint.White;

    /// <summary>
    /// Null is a valid value and removes the effect from the graphics it is applied to.
    /// </summary>
    [Authored]
    internal DrawEffect? _material;

    [Authored]
    internal Tint _separatorColor = Tint.White;

    [Authored]
    internal Tint _separatorShadowColor = Tint.White;

    public Tint GetColor1() => _color1;

    public Tint GetColor2() => _color2;

    public Tint GetColor3() => _color3;

    public Tint GetColor4() => _color4;

    public Tint GetColor5() => _color5;

    public Sprite? GetSprite1() => _progressBarSprite;

    public Sprite? GetSprite2() => _hatSprite;

    public Sprite? GetSprite3() => _starSprite;

    public Sprite? GetSprite4() => _stampSprite;

    public TextGradient? GetGradient() => _gradient;

    public Sprite? GetRibbonSprite() => _ribbonSprite;

    public TextGradient? GetGradientConfig() => _gradientConfig;

    public Sprite? GetBgSprite() => _topElementBgSprite;

    public Sprite? GetDeduriBgSprite() => _deduriBgSprite;

    /// <summary>
    /// The highlight picture is what callers receive as the booster sprite.
    /// </summary>
    public Sprite? GetBoosterSprite() => _boosterHighlightSprite;

    public Sprite? GetBoosterBgSprite() => _boosterBgSprite;

    public Tint GetSettingsBgColor() => _settingsBgColor;

    public Tint GetShadowColor() => _shadowColor;

    public Tint GetShadow2Color() => _shadow2Color;

    public Tint GetBgColorConfig() => _bgColor;

    public DrawEffect? GetMaterial1() => _material;

    public Tint GetSeparatorColor() => _separatorColor;

    public Tint GetSeparatorShadowColor() => _separatorShadowColor;
}
