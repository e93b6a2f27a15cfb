using Tilewind.DevTools.Journeys;
using Tilewind.Player.Saving;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Lets the disk refuse the saved game for a while during a journey.</summary>
/// <param name="firstView">The number of the modal or screen in which it begins, counted from 1.</param>
/// <param name="viewCount">How many modals and screens later there is room again.</param>
internal sealed class FullDisk(int firstView, int viewCount) : IJourneyWatcher
{
    /// <summary>Parts of the errors that the game logs because of it.</summary>
    public static readonly string[] Errors = ["Error saving game", "Game_Temp.bin"];

    private int _viewCount;
    private string _view = "";

    /// <summary>The modal or screen in which it began.</summary>
    public string Place { get; private set; } = "";

    /// <summary>A folder where the draft of the save would be written.</summary>
    private static string Obstacle => LocalGameSave.GetTempFilename() + ".new";

    public static void Fill() => Directory.CreateDirectory(Obstacle);

    public static void MakeRoom()
    {
        if (Directory.Exists(Obstacle))
            Directory.Delete(Obstacle);
    }

    public void Watch(Journey journey)
    {
        string view = DiskTape.FindView();
        if (view == _view)
            return;

        _view = view;
        if (++_viewCount == firstView)
        {
            Place = view;
            Fill();
        }
        else if (_viewCount == firstView + viewCount)
        {
            MakeRoom();
        }
    }

    public void KeepPicture(Journey journey, string name)
    {
    }
}
