using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons.Messages;

/// <summary>What a step tells the player: a message over the screen, a hint within it, or both.</summary>
/// <param name="message">The message's window, which is shared by all steps that name it.</param>
/// <param name="hint">The hint, as it was found when the lessons were loaded.</param>
public sealed class TutorialDescription(
    TutorialScenarioStepDescriptionParameters parameters,
    TutorialMessage? message,
    TutorialHint? hint,
    ITutorialHighlight highlight
) : ObjectUnderProfiler, ITutorialStepDescription
{
    private TutorialHint? hint = hint;

    public void Show(float startDelay)
    {
        if (message is not null)
        {
            message.SetTutorialHighlight(highlight);
            message.ShowAligned(parameters.messagePopupParameters, parameters.anchor, parameters.offset, startDelay);
        }
        if (parameters.findHintBeforeStep)
            hint = TutorialHint.Find(parameters.hint);
        if (hint.Exists())
            hint.Activate(startDelay);
    }

    public void Hide()
    {
        if (message.Exists())
            message.Close();
        if (hint.Exists())
            hint.Deactivate();
    }
}
