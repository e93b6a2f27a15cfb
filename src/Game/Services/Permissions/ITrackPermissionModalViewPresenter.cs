/*
 * Adds no members to IViewPresenter; its own type keys the view's registration.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Services.Permissions;

public interface ITrackPermissionModalViewPresenter : IViewPresenter;
