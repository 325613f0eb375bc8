using Viruzurive.Common.Stores;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>
/// Asks the player whether he wants reminders, once on each device, and keeps the answer. A desktop, unlike a phone, doesn't ask by itself.
/// </summary>
public sealed class DesktopNotificationAuthorizationStatus(IPreferences preferences, IQuestionDialog questionDialog)
    : INotificationAuthorizationStatus
{
    private const string AskedKey = "NOTIFICATION_REQUEST",
        AllowedKey = "LOCAL_NOTIFICATIONS_ALLOWED";

    public event Action<bool>? OnNotificationAuthorizationStatusChanged;

    public bool authorized => preferences.GetInt(AllowedKey) == 1;

    public void Authorize(string requestMessageId)
    {
        if (preferences.GetInt(AskedKey) == 0)
            questionDialog.ShowQuestionId(requestMessageId, KeepAnswer);
    }

    public void SetAuthorized(bool allowed)
    {
        preferences.SetInt(AskedKey, 1);
        preferences.SetInt(AllowedKey, allowed ? 1 : 0);
        OnNotificationAuthorizationStatusChanged?.Invoke(allowed);
    }

    private void KeepAnswer(bool allowed)
    {
        if (allowed)
            SetAuthorized(true);
        else
            preferences.SetInt(AskedKey, 1);
    }
}
