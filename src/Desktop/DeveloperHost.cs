#if DEVELOPER
using Engine.Content;
using Engine.Desktop.Host;
using Engine.Loop;
using Tilewind.DevTools;

namespace Tilewind.Desktop;

/// <summary>Runs the program with the developers' switches. A published build does not contain it.</summary>
internal static class DeveloperHost
{
    public static int Run(ProgramOptions options, HostOptions host, Startup startup)
    {
        DeveloperOptions switches = options.Developer;
        var start = new DeveloperStart(switches, options.Seed);
        Film? film = switches.TourFolder is { } folder ? new Film(folder) : null;
        Action check = switches is { Show: null, Level: null } ? startup.Check : startup.CheckContent;
        return start.RunWithoutWindow(options.DataFolder)
            ?? DesktopHost.Run(host with { Check = check, Start = BuildFirstScene, Film = film, Size = switches.Size });

        void BuildFirstScene()
        {
            ContentFolder content = startup.Prepare();
            if (!start.TryRun(content, film is null ? null : name => TakeAsync(film, name)))
                throw new StartException($"There is nothing to show under the name '{switches.Show}'");
        }
    }

    private static Task TakeAsync(Film film, string name)
    {
        film.Take(name);
        return Frames.Until(() => !film.IsTaking, CancellationToken.None);
    }
}
#endif
