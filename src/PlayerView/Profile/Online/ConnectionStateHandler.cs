using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Online;

/// <summary>Shows the player what happens to the connection. What can't be mended ends the game.</summary>
public sealed class ConnectionStateHandler(INoConnectionIndicator noConnectionIndicator, IMultipleLoginIndicator multipleLoginIndicator, ISupportReportsSender supportReportsSender)
    : ObjectUnderProfiler, IConnectionStateHandler
{
    private string disconnectReason = "";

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

/// <summary>Writes to the people behind the server. Without a mailbox the log keeps it.</summary>
public sealed class SupportReportsSender(IEmailSender emailSender, IGameServerUserIdProvider userIdProvider, InstallationSettings settings, string version) : ObjectUnderProfiler, ISupportReportsSender
{
    private readonly string userId = userIdProvider.gameServerUserId;

    public void Send(string reportSubject, string reportBody)
    {
        string system = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";
        string body = string.Create(CultureInfo.InvariantCulture, $"OS - {system}, UserId - {userId}, Version - {version}\n\n{reportBody}");
        if (settings.mailHost.Length == 0 || settings.mailLogin.Length == 0 || settings.supportMailbox.Length == 0) Log.Info($"SupportReportsSender.Send ~ {reportSubject}\n{body}");
        else emailSender.SendEmail(body, reportSubject, settings.mailLogin, settings.mailPassword, settings.supportMailbox, null);
    }
}
