/*
 * Passes every remark on to its one item view, whose object is switched off at creation, so
 * nothing shows before the first remark.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Speech;

/// <summary>Where remarks are shown over a battle.</summary>
public sealed class RandomSpeechView : ComponentUnderProfiler
{
    public required RandomSpeechItemView item { get; init; }

    public void Show(RandomSpeechManager.SequenceItem active, Action? onShown, Action? onComplete) =>
        item.Show(active, onShown, onComplete);

    protected override void Created() => item.sceneObject.active = false;
}
