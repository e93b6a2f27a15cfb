using System.Numerics;
using Tilewind.App.Logging;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>Finds flight paths by their uid. Of several holders with one uid, the one added last is used.</summary>
public static class TransformDrivenPathsRegister
{
    private static readonly ProcessValue<Dictionary<string, List<ITransformDrivenPathHolder>>> s_contentDict =
        ProcessValue<Dictionary<string, List<ITransformDrivenPathHolder>>>.MadeBy(static () => []);

    public static void Add(ITransformDrivenPathHolder holder)
    {
        if (!s_contentDict.Value.TryGetValue(holder.PathUid, out List<ITransformDrivenPathHolder>? holders))
            s_contentDict.Value[holder.PathUid] = holders = [];

        holders.Remove(holder);
        holders.Add(holder);
    }

    /// <summary>Removes this holder only; the one added before it is used again.</summary>
    public static void Remove(ITransformDrivenPathHolder holder) =>
        s_contentDict.Value.GetValueOrDefault(holder.PathUid)?.Remove(holder);

    /// <summary>Logs an error and returns null if no holder has the uid.</summary>
    public static ITransformDrivenPathHolder? GetPathHolder(string pathUid)
    {
        if (s_contentDict.Value.GetValueOrDefault(pathUid) is [.., var last])
            return last;

        QzvDebug.LogError(LogCat.General, "TransformDrivenPathHolder was not found for " + pathUid);
        return null;
    }

    public static FollowingTransform? GetFollowingTransform(string pathUid, Vector3? startPosition = null) =>
        GetPathHolder(pathUid)?.GetFollowingTransformFromStartPosition(startPosition);

    public static Vector3[]? GetPositions(string pathUid) => GetPathHolder(pathUid)?.GetWaypointPositions();

    public static bool IsBlocked(string pathUid) => GetPathHolder(pathUid)?.IsBlocked == true;
}
