/*
 * Provides the palette of one level stage as a component, so it can be referenced from a scene
 * object. It implements the same IPalette as PaletteSettings but varies only one of the five
 * numbered colours and has no material. StagePaletteApplier picks one of these by stage and passes
 * it to its PaletteApplier components, which read the getters.
 */
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>The look of one stage of a level.</summary>
public sealed class StagePalette : QzvComponent, IPalette
{
    /// <summary>
    /// The only numbered colour a stage can choose; it is returned as colour 1.
    /// </summary>
    [Authored]
    internal Tint _baseColor = Tint.White;

    /// <summary>
    /// A null here, or in the hat, star or stamp sprite, makes PaletteApplier hide the matching
    /// images.
    /// </summary>
    [Authored]
    internal Sprite? _progressBarSprite;

    [Authored]
    internal Sprite? _hatSprite;

    [Authored]
    internal Sprite? _starSprite;

    [Authored]
    internal Sprite? _stampSprite;

    [Authored]
    internal TextGradient? _gradientConfig;

    [Authored]
    internal Tint _bgColor = Tint.White;

    [Authored]
    internal Sprite? _topElementBgSprite;

    [Authored]
    internal Sprite? _deduriBgSprite;

    [Authored]
    internal Tint _settingsBgColor = Tint.White;

    [Authored]
    internal Tint _shadowColor = Tint.White;

    [Authored]
    internal Tint _shadow2Color = Tint.White;

    [Authored]
    internal Sprite? _boosterHighlightSprite;

    [Authored]
    internal Sprite? _boosterBgSprite;

    [Authored]
    internal TextGradient? _gradient;

    [Authored]
    internal Sprite? _ribbonSprite;

    [Authored]
    internal Tint _separatorColor = Tint.White;

    [Authored]
    internal Tint _separatorShadowColor = Tint.White;

    public Tint GetColor1() => _baseColor;

    /// <summary>
    /// Colours 2 to 5 are fixed at white. Graphics in those groups are therefore still repainted,
    /// and lose any tint that an earlier palette gave them.
    /// </summary>
    public Tint GetColor2() => Tint.White;

    public Tint GetColor3() => Tint.White;

    public Tint GetColor4() => Tint.White;

    public Tint GetColor5() => Tint.White;

    /// <summary>
    /// A constant null clears the effect on the material group whenever a stage is applied.
    /// </summary>
    public DrawEffect? GetMaterial1() => null;

    public Sprite? GetSprite1() => _progressBarSprite;

    public Sprite? GetSprite2() => _hatSprite;

    public Sprite? GetSprite3() => _starSprite;

    public Sprite? GetSprite4() => _stampSprite;

    public TextGradient? GetGradientConfig() => _gradientConfig;

    public Tint GetBgColorConfig() => _bgColor;

    public Sprite? GetBgSprite() => _topElementBgSprite;

    public Sprite? GetDeduriBgSprite() => _deduriBgSprite;

    public Tint GetSettingsBgColor() => _settingsBgColor;

    public Tint GetShadowColor() => _shadowColor;

    public Tint GetShadow2Color() => _shadow2Color;

    public Sprite? GetBoosterSprite() => _boosterHighlightSprite;

    public Sprite? GetBoosterBgSprite() => _boosterBgSprite;

    public TextGradient? GetGradient() => _gradient;

    public Sprite? GetRibbonSprite() => _ribbonSprite;

    public Tint GetSeparatorColor() => _separatorColor;

    public Tint GetSeparatorShadowColor() => _separatorShadowColor;
}
