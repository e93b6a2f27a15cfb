using Engine.Storage;

namespace Tilewind.Player;

/// <summary>The player's progress on this machine.</summary>
public static partial class LocalGameSave
{
    private static string GetFilename => Path.Combine(GameFolders.Data, "Game.bin");

    /// <summary>Holds the new progress until it is known to be whole.</summary>
    private static string GetTempFilename => Path.Combine(GameFolders.Data, "Game_Temp.bin");

    public static void Delete()
    {
        File.Delete(GetFilename);
        File.Delete(GetTempFilename);
    }
}
