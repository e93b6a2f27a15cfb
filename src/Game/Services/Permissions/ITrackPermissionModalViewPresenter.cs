namespace Tilewind.Services.Permissions;

public interface ITrackPermissionModalViewPresenter : IViewPresenter;
