using Viruzurive.Common.Stores;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>A desktop has no such question of its own, so the game asks, once on each device, and keeps the answer.</summary>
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

    private void KeepAnswer(bool allowed)
    {
        preferences.SetInt(AskedKey, 1);
        if (!allowed)
            return;
        preferences.SetInt(AllowedKey, 1);
        OnNotificationAuthorizationStatusChanged?.Invoke(true);
    }
}
