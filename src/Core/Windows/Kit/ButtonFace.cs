namespace Viruzurive.Core.Windows.Kit;

/// <summary>Moves the content of a button down with its face when it is pressed, and dims it while the button is off.</summary>
public sealed class ButtonFace : Component
{
    private const float Sink = 4;

    public required Layout content { get; init; }
    public required Margins margins { get; init; }
    public Label? label { get; init; }
    public TextStyle? style { get; init; }

    /// <summary>The name of the button's picture, of which there is one for each state.</summary>
    public string picture { get; init; } = "";

    /// <summary>The lock that is shown while the button is off.</summary>
    public SceneObject? lockMark { get; set; }

    /// <summary>Whether the button looks off but can still be pressed, so that the player is told why.</summary>
    public bool refuses { get; set; }

    /// <summary>
    /// Whether the player can't pay what the button costs. It looks off without a lock and can still be pressed, since what he lacks may be
    /// had for something else.
    /// </summary>
    public bool isTooDear { get; set; }

    public void Show(ControlState state)
    {
        content.margins =
            state == ControlState.Pressed ? margins with { Bottom = margins.Bottom - Sink, Top = margins.Top + Sink } : margins;
        bool isShut = refuses || state == ControlState.Off;
        if (label is not null && style is not null)
            label.style = isShut || isTooDear ? TextStyles.OffButton : style;
        if (lockMark is not null)
            lockMark.active = isShut;
    }
}
