/*
 * Keeps the battle's banners in one place, together with the lock they share and the cover that
 * catches taps. A banner's Show polls IsLockCounter, raises the counter while it is on screen and
 * lowers it afterwards.
 */
using System.Collections;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.BattleView.Hud;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Banners;

/// <summary>Holds the banners, and sees that only one is shown at a time.</summary>
public sealed class NotificationHelper : ComponentUnderProfiler
{
    /// <summary>
    /// Each increase needs its decrease: above 0, it holds back whatever banner comes next.
    /// </summary>
    private int _lockCounter;

    /// <summary>
    /// Null until whoever builds the banners assigns it, like those below.
    /// </summary>
    public NotificationVersus versus { get; set; } = null!;
    public NotificationTall tall { get; set; } = null!;
    public NotificationShort @short { get; set; } = null!;
    public NotificationShort shortCenter { get; set; } = null!;
    public NotificationRound round { get; set; } = null!;
    public NotificationBase victory { get; set; } = null!;
    public NotificationBase defeat { get; set; } = null!;
    public ZoneChooseUI zoneChoose { get; set; } = null!;

    /// <summary>Covers the screen while a banner waits for a tap.</summary>
    public Button cover { get; set; } = null!;

    public bool IsLockCounter => _lockCounter > 0;
    public void IncreaseLockCounter() => _lockCounter++;
    public void DecreaseLockCounter() => _lockCounter--;

    public IEnumerator WaitForTap(bool tapTrigger)
    {
        bool tapped = false;
        SceneObject surface = cover.sceneObject;
        surface.active = true;
        // Replaces the handler of an earlier wait. The click only sets the flag, and the loop sees
        // it when the routine next runs.
        cover.clicked = () => tapped = true;
        while (!tapped) yield return null;
        surface.active = false;
    }
}
