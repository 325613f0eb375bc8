namespace Viruzurive.Game.Core.Device;

public interface IEmailSender
{
    /// <summary>Returns once the mail is on its way, or can't be sent.</summary>
    bool SendEmail(string body, string subject, string from, string fromPassword, string to);
    void SendEmail(string body, string subject, string from, string fromPassword, string to, EmailSentDelegate? sentCallback);
}
