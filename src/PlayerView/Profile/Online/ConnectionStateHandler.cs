/*
 * Keeps track of whether the game is connected, and turns connection events into one of two
 * indicators. A plain disconnect opens the no-connection indicator, which HandleConnection closes
 * again; the problems that end the game close it and open the multiple-login indicator with a
 * message instead. The reason given to HandleDisconnect is kept, so that a later
 * HandleServerUnavailable can send it to support through ISupportReportsSender.
 * SupportReportsSender puts system, user and version in front of that text before it is mailed or
 * logged.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Online;

/// <summary>Tells the player about problems with the connection. Those that can't be solved end the game.</summary>
public sealed class ConnectionStateHandler(
    INoConnectionIndicator noConnectionIndicator,
    IMultipleLoginIndicator multipleLoginIndicator,
    ISupportReportsSender supportReportsSender
) : ObjectUnderProfiler, IConnectionStateHandler
{
    /// <summary>
    /// Set by the latest HandleDisconnect and emptied by HandleConnection, so the report in
    /// HandleServerUnavailable tells only about a loss that still lasts.
    /// </summary>
    private string disconnectReason = "";

    /// <summary>
    /// Starts as true, so the game counts as connected until an event says otherwise.
    /// </summary>
    public bool gameConnectToServer { get; private set; } = true;

    public void HandleConnection()
    {
        (gameConnectToServer, disconnectReason) = (true, "");
        noConnectionIndicator.Close();
    }

    public void HandleDisconnect(string reason)
    {
        (gameConnectToServer, disconnectReason) = (false, reason);
        noConnectionIndicator.Open();
    }

    public void HandleMultipleLogin() => EndWith("default/ID_MULTIPLE_CONNECTION_DETECTED");

    public void HandleSessionChange() => EndWith("default/ID_GAME_SERVER_SESSION_CHANGED");

    public void HandleLoginProfileChanged() => EndWith("default/ID_LOGIN_PROFILE_CHANGED");

    public void HandleServerUnavailable()
    {
        supportReportsSender.Send("Disconnection reason", disconnectReason);
        noConnectionIndicator.Close();
        multipleLoginIndicator.Open("default/ID_GAME_SERVER_UNAVAILABLE");
    }

    private void EndWith(string messageId)
    {
        gameConnectToServer = false;
        noConnectionIndicator.Close();
        multipleLoginIndicator.Open(messageId);
    }
}

public interface ISupportReportsSender
{
    void Send(string reportSubject, string reportBody);
}

/// <summary>Sends a report to the support team. Without a mailbox, the report goes to the log.</summary>
public sealed class SupportReportsSender(IGameServicesProvider services) : ObjectUnderProfiler, ISupportReportsSender
{
    private readonly SupportMailbox mailbox = new(services.Require<InstallationSettings>(), services.Require<IEmailSender>());
    /// <summary>
    /// Both are read once, when the sender is built, so the preferences and the game version have
    /// to be registered by then.
    /// </summary>
    private readonly string userId = new CachedUserIdProvider(services.Require<IPreferences>()).gameServerUserId,
        version = services.Require<IGameVersion>().current;

    public void Send(string reportSubject, string reportBody)
    {
        string body = $"OS - {SupportMailbox.systemName}, UserId - {userId}, Version - {version}\n\n{reportBody}";
        if (mailbox.isOpen)
            mailbox.Send(reportSubject, body, null);
        else
            Log.Info($"SupportReportsSender.Send ~ {reportSubject}\n{body}");
    }
}
