using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Profile.Settings;

/// <summary>The row in which the player asks for receipts by e-mail, where the store can send them.</summary>
public sealed class ReceiptRequiredItem : ComponentUnderProfiler
{
    public required SceneObject checkMark { get; init; }

    public void Show(bool visible, bool active) => (sceneObject.active, checkMark.active) = (visible, active);
}
