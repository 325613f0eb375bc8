/*
 * Turns two marks in the clips into events: Created binds each method under its own name to the
 * Animator on the same object, so renaming a method also changes the name that the clips must
 * call.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Clips;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Hears the marked moments of an opening.</summary>
public sealed class LootboxOpenAnimationEvents : ComponentUnderProfiler
{
    public event Action? OnOpenAnimationFinished;
    public event Action? OnJumpAnimationStarted;

    public void OnOpenAnimationFinishedEvent() => OnOpenAnimationFinished?.Invoke();

    public void OnJumpAnimationStartedEvent() => OnJumpAnimationStarted?.Invoke();

    protected override void Created()
    {
        Animator animator = Get<Animator>();
        animator.Bind(nameof(OnOpenAnimationFinishedEvent), OnOpenAnimationFinishedEvent);
        animator.Bind(nameof(OnJumpAnimationStartedEvent), OnJumpAnimationStartedEvent);
    }
}
