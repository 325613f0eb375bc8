using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Indicators;

public interface IMultipleLoginIndicator
{
    /// <summary>Shows a message, and ends the game once the player has read it. A message that is shown already stays.</summary>
    void Open(string messageId);
}

/// <summary>Shuts the curtain, says why the game can't go on, and ends it.</summary>
public sealed class MultipleLoginIndicator : ReleasableComponent, IMultipleLoginIndicator
{
    private bool visible;

    public required IProgressFading fading { get; init; }
    public required IMessageDialog messageDialog { get; init; }

    public void Open(string messageId)
    {
        if (visible)
            return;
        visible = true;
        fading.Show(() => messageDialog.ShowMessageId(messageId, Quit));
    }

    public void Quit() => world.Quit();
}
