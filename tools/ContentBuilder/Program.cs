using System.Diagnostics;
using Tilewind.ContentBuilder.Building;

return args switch
{
    ["build", var source, var output] => Build(new ContentFolders(Path.GetFullPath(source), Path.GetFullPath(output))),
    _ => ShowUsage(),
};

static int Build(ContentFolders folders)
{
    long start = Stopwatch.GetTimestamp();
    try
    {
        using var buildLock = BuildLock.Take(folders.Output);
        var ran = ContentBuild.Run(folders);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Console.WriteLine($"Content: {(ran.Count == 0 ? "nothing new" : string.Join(", ", ran))} ({seconds:0.0} s)");
        return 0;
    }
    catch (ContentException mistake)
    {
        Console.Error.WriteLine(mistake);
        return 1;
    }
    catch (AggregateException mistakes)
    {
        foreach (var mistake in mistakes.InnerExceptions)
            Console.Error.WriteLine(mistake);
        return 1;
    }
}

static int ShowUsage()
{
    Console.Error.WriteLine("build CONTENT OUTPUT   builds what has changed in the content folder");
    return 2;
}
