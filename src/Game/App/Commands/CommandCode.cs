namespace Tilewind.App.Commands;

/// <summary>Tells listeners what kind of command began or ended.</summary>
public enum CommandCode
{
    None = 0,
    GameUpdateCommand = 1,
    LoginQuillmoorCommand = 2,
    CreateScreenCommand = 3,
    FacebookLogin = 4,
    LoadFacebookProfileInfo = 5,
    ShowFacbookConnectSuccessModal = 6,
    RestartCommand = 7,
    SyncRemoteCommand = 8,
}
