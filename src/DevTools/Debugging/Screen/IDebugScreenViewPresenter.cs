/*
 * Gives the debug screen's view a type of its own, which DebugScreenControllerWrapper names as its
 * view.
 */
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Debugging.Screen;

internal interface IDebugScreenViewPresenter : IScreensViewPresenter;
