namespace Tilewind.Ui.Screens;

/// <summary>How the screen that is left fades.</summary>
public record struct ScreenFadeOutParams(int PreFadePauseTimeInMillis, int FadeOutTimeInMillis);
