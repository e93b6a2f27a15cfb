using System.Diagnostics;
using System.Reflection;
using Engine.Loop;

namespace Engine.Storage;

/// <summary>The folders of the game's installed files and of its data.</summary>
public static class GameFolders
{
    private static readonly ProcessValue<Lazy<string>> s_data =
        ProcessValue<Lazy<string>>.MadeBy(static () => Made(() => Path.Combine(UserFolder, ProgramName)));

    /// <summary>The persistent folder for saves, downloads and logs.</summary>
    public static string Data
    {
        get => s_data.Value.Value;
        set => s_data.Value = Made(() => value);
    }

    /// <summary>The read-only folder that ships with the program.</summary>
    public static string Packaged => AppContext.BaseDirectory;

    /// <summary>A debug build keeps its files apart, so that trying things out never costs a real save.</summary>
    private static string ProgramName
    {
        get
        {
            Assembly? program = Assembly.GetEntryAssembly();
            bool isDebugBuild = program?.GetCustomAttribute<DebuggableAttribute>()?.IsJITOptimizerDisabled == true;
            return (program?.GetName().Name ?? "Game") + (isDebugBuild ? " Debug" : "");
        }
    }

    /// <summary>Created on demand: on a fresh account it does not exist, and its path would come back empty.</summary>
    private static string UserFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);

    /// <summary>Sets a data folder that is created on first use.</summary>
    internal static void UseData(Lazy<string> folder) => s_data.Value = folder;

    private static Lazy<string> Made(Func<string> path) => new(() => CreateIfPossible(Path.GetFullPath(path())));

    /// <summary>Makes a folder if the disk allows it, and returns its path either way.</summary>
    public static string CreateIfPossible(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The game is playable without the folder. Each writer tries to create it again and reports the failure.
        }

        return folder;
    }
}
