namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>The colours and sprites with which an event or a level stage styles the interface.</summary>
public interface IPalette
{
    Tint GetColor1();

    Tint GetColor2();

    Tint GetColor3();

    Tint GetColor4();

    Tint GetColor5();

    /// <summary>Returns the effect for the first material; null draws the plain sprite.</summary>
    DrawEffect? GetMaterial1();

    Sprite? GetSprite1();

    Sprite? GetSprite2();

    Sprite? GetSprite3();

    Sprite? GetSprite4();

    TextGradient? GetGradientConfig();

    Tint GetBgColorConfig();

    Sprite? GetBgSprite();

    Sprite? GetDeduriBgSprite();

    Tint GetSettingsBgColor();

    Tint GetShadowColor();

    Tint GetShadow2Color();

    Sprite? GetBoosterSprite();

    Sprite? GetBoosterBgSprite();

    TextGradient? GetGradient();

    Sprite? GetRibbonSprite();

    Tint GetSeparatorColor();

    Tint GetSeparatorShadowColor();
}
