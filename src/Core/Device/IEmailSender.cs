namespace Viruzurive.Core.Device;

public delegate void EmailSentDelegate(bool success);

public interface IEmailSender
{
    /// <summary>Returns once the mail is on its way, or can't be sent.</summary>
    bool SendEmail(string body, string subject, string from, string fromPassword, string to);
    void SendEmail(string body, string subject, string from, string fromPassword, string to, EmailSentDelegate? sentCallback);
}
