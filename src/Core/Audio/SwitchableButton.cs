using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Audio;

/// <summary>A switch that only shows the state that it is given. Pressing it asks for a change.</summary>
public sealed class SwitchableButton : ComponentUnderProfiler
{
    private const string On = "field/toggle/on";
    private const string Off = "field/toggle/off";

    public required Button button { get; init; }
    public required LocalizedText buttonText { get; init; }

    public void MakeOn() => Show(On, "settings/ID_ON_BUTTON");

    public void MakeOff() => Show(Off, "settings/ID_OFF_BUTTON");

    public void MakeDisabled()
    {
        button.interactable = false;
        MakeOff();
    }

    private void Show(string picture, string textKey)
    {
        button.look = world.Look(picture, picture, picture, picture);
        button.ShowPressed(null);
        buttonText.key = textKey;
    }
}
