using MailKit.Net.Smtp;
using MailKit.Security;
using MimeKit;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Device;

/// <summary>Sends plain mails through an outside server, always encrypted.</summary>
/// <param name="host">The address of the mail server; without one no mail is sent.</param>
public sealed class MailRuEmailSender(string host, Answers answers) : ObjectUnderProfiler, IEmailSender
{
    private const int Port = 25;
    private const int TimeoutMilliseconds = 15_000;

    public bool SendEmail(string body, string subject, string from, string fromPassword, string to)
    {
        if (host.Length == 0 || from.Length == 0 || to.Length == 0)
            return false;
        try
        {
            using MimeMessage message = new(
                [MailboxAddress.Parse(from)],
                [MailboxAddress.Parse(to)],
                subject,
                new TextPart("plain") { Text = body }
            );
            using SmtpClient client = new() { Timeout = TimeoutMilliseconds };
            client.Connect(host, Port, SecureSocketOptions.StartTls);
            client.Authenticate(from, fromPassword);
            client.Send(message);
            client.Disconnect(quit: true);
            return true;
        }
        // Whatever went wrong, the caller that waits for an answer gets one.
        catch (Exception fault)
        {
            Log.Warning($"MailRuEmailSender.SendEmail ~ the mail was not sent: {fault.Message}");
            return false;
        }
    }

    public void SendEmail(string body, string subject, string from, string fromPassword, string to, EmailSentDelegate? sentCallback) =>
        Task.Run(() =>
        {
            bool success = SendEmail(body, subject, from, fromPassword, to);
            if (sentCallback is not null)
                answers.Post(() => sentCallback(success));
        });
}
