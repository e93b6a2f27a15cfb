/*
 * Finds the build steps of each stage, runs the changed ones in parallel and keeps a record for
 * each. Run goes through the stages in the order of the enum, RunStage first clears away steps
 * that no longer exist, and RunWhenChanged compares fingerprints to decide whether a step has work
 * to do.
 */
using System.Collections.Concurrent;

namespace Tilewind.ContentBuilder.Building;

/// <summary>Runs all steps whose inputs have changed, stage by stage.</summary>
public static class ContentBuild
{
    /// <summary>
    /// Runs the build and returns the names of the steps that ran. Throws an <see cref="AggregateException"/> with all errors of
    /// a stage.
    /// </summary>
    public static IReadOnlyList<string> Run(ContentFolders folders)
    {
        var sources = StepSource.FindAll();
        var ran = new List<string>();
        foreach (var stage in Enum.GetValues<BuildStage>())
        {
            // Steps are looked up only when their stage begins, so they can find files that
            // earlier stages have just written.
            var steps = sources
                .Where(source => source.Stage == stage)
                .SelectMany(source => source.FindSteps(folders))
                .ToList();
            ran.AddRange(RunStage(folders, stage, steps));
        }
        return ran;
    }

    private static List<string> RunStage(ContentFolders folders, BuildStage stage, List<BuildStep> steps)
    {
        var records = steps.Select(step => new StepRecord(folders, stage, step.Name)).ToList();
        // This comes before the steps run: if a renamed step makes the same file, a later deletion
        // would remove the new result.
        foreach (var abandoned in StepRecord.FindAbandoned(folders, stage, records))
            abandoned.Delete();

        var ran = new ConcurrentBag<string>();
        var mistakes = new ConcurrentBag<Exception>();
        Parallel.ForEach(steps.Zip(records), pair =>
        {
            var (step, record) = pair;
            try
            {
                if (RunWhenChanged(folders, step, record))
                    ran.Add(step.Name);
            }
            catch (Exception mistake) when (mistake is ContentException or AggregateException)
            {
                // A content mistake does not stop the other steps, so one build reports all
                // mistakes of the stage. The throw below then keeps later stages from starting.
                mistakes.Add(mistake);
            }
        });

        if (!mistakes.IsEmpty)
            throw new AggregateException(mistakes).Flatten();
        return ran.Order(StringComparer.Ordinal).ToList();
    }

    private static bool RunWhenChanged(ContentFolders folders, BuildStep step, StepRecord record)
    {
        string fingerprint = Fingerprint.Of(step, folders);
        if (record.IsUpToDate(fingerprint))
            return false;

        var output = new StepOutput(folders.Output);
        step.Run(output);
        // Reached only when Run returns, so a step that throws keeps its old record.
        record.Save(output.HasWarnings ? "" : fingerprint, output.Paths);
        return true;
    }
}
