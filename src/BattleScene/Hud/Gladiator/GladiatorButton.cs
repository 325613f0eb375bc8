using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud.Gladiator;

/// <summary>
/// A button whose colours show whether it is chosen or useless now. It can be pressed in any state, so that its owner can explain why it
/// does nothing.
/// </summary>
public class GladiatorButton : ComponentUnderProfiler
{
    public enum Status
    {
        NORMAL = 0,
        SELECTED = 1,
        DISABLED = 2,
    }

    public Image? MainImage { get; set; }
    public SceneObject? HighlightImage { get; set; }
    public Label? text { get; init; }

    public Vector4 NormalColor { get; init; } = Vector4.One;
    public Vector4 SelectedColor { get; init; } = Vector4.One;
    public Vector4 DisabledColor { get; init; } = new(.65f, .65f, .65f, 1);
    public Vector4 NormalTextColor { get; init; } = Vector4.One;
    public Vector4 SelectedTextColor { get; init; } = Vector4.One;
    public Vector4 DisabledTextColor { get; init; } = new(1, 1, 1, .7f);

    public Status status { get; private set; }
    public Button button => Get<Button>();

    public void SetNormal() => Show(Status.NORMAL, NormalColor, NormalTextColor);

    public void SetSelected() => Show(Status.SELECTED, SelectedColor, SelectedTextColor);

    public void SetDisabled() => Show(Status.DISABLED, DisabledColor, DisabledTextColor);

    /// <summary>Disables the button so that it can't be pressed either.</summary>
    public void LockDisabled()
    {
        SetDisabled();
        button.interactable = false;
    }

    protected override void Created()
    {
        MainImage ??= Find<Image>();
        HighlightImage ??= transform.FindChild("Highlight")?.sceneObject;
    }

    private void Show(Status status, Vector4 color, Vector4 textColor)
    {
        this.status = status;
        button.interactable = true;
        if (HighlightImage is not null)
            HighlightImage.active = status == Status.SELECTED;
        if (MainImage is not null)
            MainImage.color = color;
        if (text is not null)
            text.color = textColor;
    }
}
