/*
 * Names the place of the metagame's sound template in the Resources bundle.
 */
namespace Viruzurive.Core.Audio;

public sealed class MetagameSoundsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator metagameSoundsLocator => new("Audio/GroupCreators/Metagame");
}
