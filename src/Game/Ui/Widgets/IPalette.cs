namespace Tilewind.Ui.Widgets;

/// <summary>The look in which an event or a level stage dresses the interface.</summary>
public interface IPalette
{
    Tint GetColor1();

    Tint GetColor2();

    Tint GetColor3();

    Tint GetColor4();

    Tint GetColor5();

    /// <summary>Null draws the plain picture.</summary>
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
