namespace Tilewind.Ui.Screens;

/// <summary>A screen that the player moves about in.</summary>
public interface IBaseNavigationViewPresenter
{
    ViewCamera ScreenCamera { get; }
}
