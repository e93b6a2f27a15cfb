using System.Text;
using Engine.Content;
using Engine.Storage;
using Engine.Web;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Core.Files;
using Tilewind.Core.Serialization;

namespace Tilewind.Config;

/// <summary>Provides the paths of configuration files and the names of tables.</summary>
public static class ConfigUtils
{
    public const string TablePrefix = "FB";

    private const string FolderName = "Configs";
    private const string Extension = ".bin";
    private const string TableNamespace = "FB";
    private const string ObjectFormSuffix = "T";

    private static readonly ProcessValue<string?> s_persistentDataPath = new(null);
    private static readonly ProcessValue<string?> s_bundleDataPath = new(null);

    /// <summary>The folder of downloaded files.</summary>
    public static string PersistentDataPath
    {
        get => s_persistentDataPath.Value ?? Path.Combine(GameFolders.Data, FolderName);
        set => s_persistentDataPath.Value = value;
    }

    /// <summary>The folder, or web address, of the files that came with the game.</summary>
    public static string BundleDataPath
    {
        get => s_bundleDataPath.Value ?? Path.Combine(GameFolders.Packaged, ContentFolder.FolderName, FolderName);
        set => s_bundleDataPath.Value = value;
    }

    /// <summary>Resets the paths to the folders of this installation.</summary>
    public static void UpdatePaths()
    {
        s_persistentDataPath.Value = null;
        s_bundleDataPath.Value = null;
    }

    /// <summary>The name of a table's file. The object form of a row leads to the same table as the row.</summary>
    public static string GetKey(Type type)
    {
        if (type.Namespace?.StartsWith(TableNamespace, StringComparison.Ordinal) != true)
            return type.Name;

        bool isObjectForm = type.IsClass && type.Name.EndsWith(ObjectFormSuffix, StringComparison.Ordinal);
        return TablePrefix + (isObjectForm ? type.Name[..^ObjectFormSuffix.Length] : type.Name);
    }

    public static string GetKey<T>() => KeyOf<T>.Name;

    public static string GetFileName(string configName, string? hash) => $"{configName}-{hash}{Extension}";

    public static bool VerifyFile(string filePath)
    {
        if (!BaseSerializer.IsAddress(filePath))
            return File.Exists(filePath);

        using var request = new WebRequest(filePath);
        return request.SendAndHold() == WebResult.Success;
    }

    /// <summary>Whether the file exists, on disk or at its web address. A failure is logged and counts as missing.</summary>
    public static async Task<bool> VerifyFileAsync(string? filePath)
    {
        if (string.IsNullOrWhiteSpace(filePath))
        {
            QzvDebug.LogError(LogCat.Config, "VerifyFileAsync: filePath is null or empty.");
            return false;
        }

        if (!BaseSerializer.IsAddress(filePath))
            return File.Exists(filePath);

        try
        {
            using var request = new WebRequest(filePath);
            return await request.Send() == WebResult.Success;
        }
        catch (Exception failure)
        {
            QzvDebug.LogErrorFormat(
                LogCat.Config, "VerifyFileAsync: Error verifying file at path '{0}': {1}", filePath, failure);
            return false;
        }
    }

    public static void SaveConfigBytes(string filename, byte[]? bytes) =>
        new FileStorage(PersistentDataPath).SaveConfigBytes(filename, bytes);

    public static void SaveConfigBytesAsync(string filename, byte[]? bytes) =>
        new FileStorage(PersistentDataPath).SaveConfigBytesAsync(filename, bytes);

    /// <summary>Keeps the text as it is.</summary>
    public static void SaveConfigBase64(string filename, string configBase64) =>
        SaveConfigBytes(filename, Encoding.UTF8.GetBytes(configBase64));

    /// <summary>Puts each task into one group for each of its dependency lists.</summary>
    public static IReadOnlyList<DependencyGroup<string>> GroupTasksByDependencies(IEnumerable<SceneTaskConfig> tasks) =>
        Group(tasks.Select(static task =>
            (task.Uid!, ToListOfList(Enumerable.Range(0, task.DependenciesLength).Select(task.Dependencies)))));

    public static IReadOnlyList<DependencyGroup<string>> GroupTasksByDependencies(IEnumerable<SceneTaskConfigT> tasks) =>
        Group(tasks.Select(static task =>
            (task.Uid!, (task.Dependencies ?? []).OfType<ListStringT>().Select(static list => list.Group ?? []).ToList())));

    /// <summary>Appends the tasks that are not completed and whose group waits for nothing more, each once.</summary>
    public static List<string> GetUnlockedTasksFromDependencyGroups(
        IEnumerable<DependencyGroup<string>> groups, IReadOnlyCollection<string> completedTasks, List<string>? unlockedTasks)
    {
        unlockedTasks ??= [];
        unlockedTasks.AddRange(groups
            .Where(group => group.Dependencies.All(completedTasks.Contains))
            .SelectMany(static group => group.TaskGroup)
            .Except(completedTasks));
        return unlockedTasks;
    }

    /// <summary>Skips absent entries.</summary>
    public static List<List<string>> ToListOfList(IEnumerable<ListString?> lists) =>
        [.. lists.OfType<ListString>()
            .Select(static list => Enumerable.Range(0, list.GroupLength).Select(i => list.Group(i)!).ToList())];

    private static List<DependencyGroup<string>> Group(IEnumerable<(string Uid, List<List<string>> Lists)> tasks)
    {
        var groups = new List<DependencyGroup<string>>();
        foreach ((string uid, List<List<string>> lists) in tasks)
        {
            foreach (List<string> dependencies in lists.DefaultIfEmpty([]))
            {
                DependencyGroup<string>? group = groups.Find(found => found.HasSameDependencies(dependencies));
                if (group is null)
                {
                    groups.Add(group = new DependencyGroup<string>());
                    group.SetDependencies(dependencies);
                }

                group.AddToTasks(uid);
            }
        }

        return groups;
    }

    /// <summary>Each lookup of a table needs its name.</summary>
    private static class KeyOf<T>
    {
        public static readonly string Name = GetKey(typeof(T));
    }
}
