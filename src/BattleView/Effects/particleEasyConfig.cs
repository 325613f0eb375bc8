using Viruzurive.Engine.Particles;

namespace Viruzurive.BattleView.Effects;

#pragma warning disable IDE1006 // Whoever looks for it knows it by this name.
/// <summary>Tries out other colours and another speed on effects that run.</summary>
public sealed class particleEasyConfig : Component
#pragma warning restore IDE1006
{
    public float Speed_custom { get; set; } = 1;
    public colorChange[] colorChangeList { get; set; } = [];

    /// <summary>Applies the changes once, in the next frame.</summary>
    public bool applyChanges { get; set; }

    /// <summary>Applies the changes in every frame, so that effects that begin anew get them too.</summary>
    public bool Keep_applyChanges { get; set; }

    protected override void Frame()
    {
        if (!applyChanges && !Keep_applyChanges)
            return;
        foreach (colorChange change in colorChangeList)
        foreach (ParticleEmitter emitter in change.colored_ParticleSystem)
            (emitter.coloursOverLife, emitter.simulationSpeed) = (change.Gradient_custom, Speed_custom);
        applyChanges = false;
    }

#pragma warning disable IDE1006
    /// <param name="Gradient_custom">The new colours, at even distances over a particle's life.</param>
    public sealed record colorChange(string Name, ParticleEmitter[] colored_ParticleSystem, IReadOnlyList<Vector4> Gradient_custom);
#pragma warning restore IDE1006
}

/// <summary>Marks an object in a scene of samples, and does nothing.</summary>
public sealed class TestCompression : Component;
