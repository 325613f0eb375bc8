namespace Viruzurive.Core.Device;

/// <summary>Where players' letters and the game's own reports arrive.</summary>
public sealed class SupportMailbox(InstallationSettings settings, IEmailSender emailSender) : ObjectUnderProfiler
{
    /// <summary>Whether mails can be sent: the mail server, its login and the mailbox's address are all set.</summary>
    public bool isOpen => settings.mailHost.Length > 0 && settings.mailLogin.Length > 0 && settings.supportMailbox.Length > 0;

    /// <summary>The name of this machine's operating system, for those who read the mails.</summary>
    public static string systemName =>
        OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "macOS"
        : "Linux";

    public void Send(string subject, string body, EmailSentDelegate? sentCallback) =>
        emailSender.SendEmail(body, subject, settings.mailLogin, settings.mailPassword, settings.supportMailbox, sentCallback);
}
