using Viruzurive.BattleScene.Banners;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>A word to the player. One that comes while another is still read is dropped.</summary>
public sealed class InfoPopupSequence(string text) : GameSequence
{
    protected override IEnumerator Coroutine()
    {
        NotificationShort banner = scene.uiManager.Notification.shortCenter;
        if (banner.isLocked)
            yield break;
        banner.InitWithText(text);
        yield return banner.Show(tapTrigger: false);
    }
}
