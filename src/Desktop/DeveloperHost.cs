#if DEVELOPER
using Engine.Content;
using Engine.Desktop.Host;
using Tilewind.DevTools;

namespace Tilewind.Desktop;

/// <summary>Runs the program with the developers' switches. A published build does not contain it.</summary>
internal static class DeveloperHost
{
    public static int Run(ProgramOptions options, HostOptions host, Startup startup)
    {
        DeveloperOptions switches = options.Developer;
        var start = new DeveloperStart(switches, options.Seed);
        Action check = switches is { Show: null, Level: null } ? startup.Check : startup.CheckContent;
        return start.RunWithoutWindow(options.DataFolder)
            ?? DesktopHost.Run(host with { Check = check, Start = BuildFirstScene, Size = switches.Size });

        void BuildFirstScene()
        {
            ContentFolder content = startup.Prepare();
            if (start.FindUnknownLevel() is { } mistake)
                throw new StartException(ProgramOptions.NotUnderstood(mistake));

            if (!start.TryRun(content))
                throw new StartException($"There is nothing to show under the name '{switches.Show}'");
        }
    }
}
#endif
