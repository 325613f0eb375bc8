using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Elements;

/// <summary>A picture that looks otherwise while it is disabled.</summary>
public sealed class ChangeMaterialImage : ComponentUnderProfiler
{
    public Material disabledMaterial { get; init; } = Material.Grey;
    public Material enabledMaterial { get; init; } = Material.Plain;

    public void SetEnabled(bool enabled) => Get<Image>().material = enabled ? enabledMaterial : disabledMaterial;
}
