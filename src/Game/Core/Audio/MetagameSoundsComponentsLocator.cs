/*
 * Gives the place of the metagame's sound group creators, as a locator built at each read.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Assets;

namespace Viruzurive.Game.Core.Audio;

public sealed class MetagameSoundsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator metagameSoundsLocator => new("Audio/GroupCreators/Metagame");
}
