using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Screens;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>
/// Hands reminders to the desktop, or shows them itself while the game is in front and has room for them. What the desktop can't show waits
/// until the player comes back.
/// </summary>
public sealed class DesktopNotificationCenter : ListeningObject, INotificationCenter
{
    private const float PortraitScale = 1.5f;

    // The machine has slept.
    private const int LateSeconds = 60;

    private readonly Dictionary<int, Pending> pending = [];
    private readonly Func<INotificationRequest, bool> showInside;
    private readonly Action<INotificationRequest, Action> showOutside;
    private readonly ConcurrentQueue<INotificationRequest> missed = [];
    private readonly List<INotificationRequest> late = [];

    // Where the desktop finds the speakers' portraits: nobody else can lay anything there beforehand.
    private readonly Lazy<DirectoryInfo> portraits = new(static () => Directory.CreateTempSubdirectory("viruzurive-"));
    private bool isBehind;
    private int soonest = int.MaxValue;

    /// <param name="showInside">Shows a reminder inside the game, and returns whether it could.</param>
    /// <param name="showOutside">
    /// Shows a reminder outside the game, or says that it couldn't; by default in the desktop's own way.
    /// </param>
    public DesktopNotificationCenter(
        IClock clock,
        IApplicationPausedEventHandler application,
        Func<INotificationRequest, bool> showInside,
        Action<INotificationRequest, Action>? showOutside = null
    )
    {
        this.showInside = showInside;
        this.showOutside = showOutside ?? ShowOnDesktop;
        Listen(() => clock.OnGameTimeChanged += TimeChanged, () => clock.OnGameTimeChanged -= TimeChanged);
        Listen(() => application.OnApplicationPaused += Paused, () => application.OnApplicationPaused -= Paused);
        this.clock = clock;
    }

    private readonly IClock clock;

    /// <summary>The game's window, which asks for attention when there is a reminder. None where nobody sees one.</summary>
    public Screen? screen { get; init; }

    private readonly record struct Pending(INotificationRequest Request, int Due, int Interval);

    public event Action<int>? OnPendingNotificationHandled;

    public void AddNotificationRequest(INotificationRequest request, Action? requestCompleted)
    {
        int interval = request.timeInterval;
        Keep(new(request, clock.gameTime + interval, interval));
        requestCompleted?.Invoke();
    }

    public void CancelNotification(int id) => pending.Remove(id);

    public void ClearDeliveredNotifications() { }

    protected override void Released()
    {
        if (!portraits.IsValueCreated)
            return;
        try
        {
            portraits.Value.Delete(recursive: true);
        }
        catch (Exception busy) when (busy is IOException or UnauthorizedAccessException)
        {
            Log.Info($"DesktopNotificationCenter ~ [{portraits.Value}] stays: {busy.Message}");
        }
    }

    private void Paused(bool paused)
    {
        isBehind = paused;
        while (!paused && missed.TryPeek(out INotificationRequest? request) && (request.isOutdated || showInside(request)))
            missed.TryDequeue(out _);
    }

    private void Keep(in Pending reminder)
    {
        pending[reminder.Request.notificationId] = reminder;
        soonest = Math.Min(soonest, reminder.Due);
    }

    private void TimeChanged(int gameTime)
    {
        if (late.Count > 0)
            TellLate();
        if (gameTime >= soonest)
            ShowDue(gameTime);
    }

    // A method of its own, since its closures would otherwise be allocated in every frame.
    private void ShowDue(int gameTime)
    {
        Pending[] due = [.. pending.Values.Where(reminder => reminder.Due <= gameTime)];
        foreach (Pending reminder in due)
            pending.Remove(reminder.Request.notificationId);
        soonest = pending.Count == 0 ? int.MaxValue : pending.Values.Min(reminder => reminder.Due);
        foreach (Pending reminder in due)
        {
            if (gameTime - reminder.Due < LateSeconds)
                Tell(reminder.Request);
            else
                late.Add(reminder.Request);
            if (reminder.Request.repeatable)
                Keep(reminder with { Due = gameTime + reminder.Interval });
            else
                OnPendingNotificationHandled?.Invoke(reminder.Request.notificationId);
        }
    }

    /// <summary>By now all others know, too, how late it is, and what has become of the things that it is about.</summary>
    private void TellLate()
    {
        foreach (INotificationRequest request in late)
            if (!request.isOutdated)
                Tell(request);
        late.Clear();
    }

    private void Tell(INotificationRequest request)
    {
        if (isBehind || !showInside(request))
            showOutside(request, () => missed.Enqueue(request));
    }

    private void ShowOnDesktop(INotificationRequest request, Action failed)
    {
        screen?.AskForAttention();
        Task.Run(() =>
        {
            if (!TryNotify(request.message, request.largeIcon))
                failed();
        });
    }

    private bool TryNotify(string message, string speaker)
    {
        try
        {
            ProcessStartInfo command = new("notify-send")
            {
                ArgumentList = { "--app-name=Viruzurive", $"--icon={PortraitOf(speaker)}", "Viruzurive", message },
            };
            using Process? telling = Process.Start(command);
            telling?.WaitForExit();
            return telling?.ExitCode == 0;
        }
        catch (Exception missing) when (missing is Win32Exception or IOException or UnauthorizedAccessException or ContentException)
        {
            Log.Info($"DesktopNotificationCenter ~ the desktop doesn't show \"{message}\": {missing.Message}");
            return false;
        }
    }

    private string PortraitOf(string speaker)
    {
        string file = Path.Combine(portraits.Value.FullName, $"{speaker}.png");
        if (File.Exists(file))
            return file;
        using Atlas portrait = Baker.Bake(speaker, [Portraits.LargeOf(new FighterBook(ContentFolder.Find()).Read(speaker))], PortraitScale);
        PngFile.Save(portrait.Sheet, file);
        return file;
    }
}
