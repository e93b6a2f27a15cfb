/*
 * Connect publishes a fixed token and hooks Deliver into the notification check. While the game is
 * paused, Deliver asks the server for the reminders due to the current user and language, and
 * shows each as a message built by ToMessage. Two fields carry state between checks: the time of
 * the last ask and a running message number.
 */
using System.Text.Json;
using Engine.Devices;
using Engine.Loop;
using Tilewind.App.Languages;
using Tilewind.App.Platform;
using Tilewind.LocalServer.Features;
using Tilewind.Services.Notifications;

namespace Tilewind.LocalServer.Hosting;

/// <summary>Plays the push service: it gives the device a token and shows the stand-in's due reminders on it.</summary>
internal sealed class StandInPushService(StandInServer server)
{
    /// <summary>Nothing is sent over a network, so the token has nothing to prove.</summary>
    private const string Token = "local";

    private static readonly TimeSpan s_askingInterval = TimeSpan.FromSeconds(10);

    private DateTimeOffset _lastAsked;
    private int _messageCount;

    public void Connect()
    {
        PushMessages.Token = Token;
        Notifications.Checking.Add(Deliver);
    }

    private void Deliver()
    {
        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        // Duration drops the sign, so a clock set back by an hour counts as an hour gone by and
        // doesn't block asking until it catches up.
        if (!AppEvents.IsPaused || (now - _lastAsked).Duration() < s_askingInterval)
            return;

        // Noted before the next checks, so an attempt that ends there also waits ten seconds.
        _lastAsked = now;
        if (!Notifications.IsAvailable || server.Faults.IsOffline || !NotificationManager.IsSwitchedOn)
            return;

        (string userId, string language) = (MultiDevice.GetUserId(), LanguageHelper.GetISOCodeFromSystemLanguageEx());
        foreach (PushReminders.Push push in server.Run(world => world.Feature<PushReminders>().TakeDue(userId, language)))
            Notifications.Show(ToMessage(push));
    }

    private PushMessage ToMessage(PushReminders.Push push)
    {
        string payload = JsonSerializer.Serialize(new Dictionary<string, string?>
        {
            [NotificationReceived.IdKey] = push.Id,
            [NotificationReceived.ActionKey] = push.Action,
            [NotificationReceived.ActionParamsKey] = push.ActionParams,
        });
        var data = new Dictionary<string, string> { [NotificationReceived.Data] = payload };
        // The number keeps ids apart: reminder "a" shown twice gives "a-1" and "a-2".
        return new PushMessage($"{push.Id}-{++_messageCount}", data) { Title = push.Title, Text = push.Text };
    }
}
