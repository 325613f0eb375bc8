/*
 * Shows one translated line with a sound and ignores clicks, so that it stays open until
 * TutorialDescription.Hide or another caller closes it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Metagame.Lessons.Messages;

/// <summary>A line that stays until its step has been done.</summary>
public sealed class TutorialTipPopup : TutorialPopup
{
    private IInterpreter? interpreter;

    public required Label message { get; init; }

    public override void Configure(IGameServicesProvider services) => interpreter = services.Require<IInterpreter>();

    public override void SetupContent(string content) => message.text = interpreter!.Translate(content);

    public override void Open()
    {
        base.Open();
        audioPlayer?.PlaySound("open_tutorial_tips");
    }

    /// <summary>
    /// Left empty on purpose: the inherited handler would close the tip.
    /// </summary>
    protected override void OnPointerClick(PointerEventData data) { }
}
