# What the commands at the root share. Each sources this file first; it brings all that a fresh machine lacks.
set -euo pipefail
started_in=$PWD
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
cd "$root"
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_GENERATE_ASPNET_CERTIFICATE=false
# .NET maps all code that it compiles twice, as a guard for servers. Without that the game starts a little sooner.
export DOTNET_EnableWriteXorExecute=0

sdks=$(! command -v dotnet > /dev/null || dotnet --list-sdks || true)   # lines such as "10.0.100 [/usr/share/dotnet/sdk]"
if [[ $'\n'$sdks != *$'\n'10.* ]]; then
  echo "Install the .NET 10 SDK first: this project is built with it." >&2
  exit 1
fi
# Where .NET lies in a folder of one's own, PATH leads only the SDK there: the programs that it builds look here.
sdks=${sdks##*[}
export DOTNET_ROOT=${sdks%?sdk]*}

# need PROGRAM-OR-FILE PACKAGE...: installs Debian's packages when the first is missing, or says which are.
need() {
  local wanted=$1
  shift
  # No pipe into "grep -q": it ends at the first hit, and whoever still writes counts as failed.
  if command -v "$wanted" > /dev/null || [ -e "$wanted" ] || [[ $wanted == *.so* && $(PATH=$PATH:/sbin ldconfig -p 2> /dev/null) == *"$wanted"* ]]; then return; fi
  if ! install_packages "$@"; then
    echo "Install $wanted first (on Debian the packages $*)." >&2
    exit 1
  fi
}

install_packages() {
  local admin=()
  [ "$(id -u)" = 0 ] || admin=(sudo)
  command -v apt-get > /dev/null && command -v "${admin[@]:-true}" > /dev/null || return
  echo "Installing $*..." >&2   # sudo may ask for a password: here stands what for
  "${admin[@]}" apt-get update -qq && "${admin[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" > /dev/null
}

libraries=(libegl1 libgl1 libgl1-mesa-dri libglx-mesa0 libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2 libxss1 libxkbcommon0)
need_screen() {
  [ "$(uname)" = Linux ] || return 0   # elsewhere the system brings all of it
  for library in libEGL.so.1 libGL.so.1 libxkbcommon.so.0; do need "$library" "${libraries[@]}"; done
}

has_screen() {
  [ -n "${DISPLAY:-}" ] || [ -n "${WAYLAND_DISPLAY:-}" ] || [ "$(uname)" != Linux ]
}

need_window() {
  has_screen || need Xvfb xvfb xauth "${libraries[@]}"
  need_screen
}

# on_screen COMMAND...: runs it on the desktop's screen, or on a virtual one where there is none.
on_screen() {
  need_window
  if has_screen; then
    "$@"
    return
  fi
  [ ! -t 2 ] || echo "There is no screen here: it runs on a virtual one, unseen." >&2
  SDL_VIDEO_DRIVER=x11 xvfb-run -a -s "-screen 0 ${SCREEN_SIZE:-1280x720}x24" "$@"
}

# build PROJECT-FOLDER: builds it unless nothing has changed since the last time.
build() {
  restore
  unless_built "$1" quickly build_changed "$1"
}

# Mostly one project has changed, and the others see no difference. Then it is built alone: to go through all of them takes longer than to compile one.
build_changed() {
  local stamp="artifacts/built/${1//\//-}" program changed project built file options=(-c Release -v quiet --no-restore -m:1)
  program=$(basename "$1")
  [ "$program" != tests ] || program=Tests
  changed=$(find src tools tests ./*.props ./*.txt .editorconfig -newer "$stamp" | cut -d/ -f-2 | sort -u)
  project=${changed#src/}
  built=artifacts/bin/$project/release/Viruzurive.$project
  if [ "$changed" = "src/$project" ] && [ -e "$built.dll" ] && [ -e "artifacts/bin/$program/release/Viruzurive.$project.dll" ]; then
    dotnet build "$changed" "${options[@]}" -p:IsAlone=true || return
    if [ -z "$(find "artifacts/obj/$project/release/ref" -type f -newer "$stamp")" ]; then
      for file in "$built".{dll,pdb}; do
        [ ! "$file" -nt "artifacts/bin/$program/release/${file##*/}" ] || cp -p "$file" "artifacts/bin/$program/release"
      done
      return
    fi
  fi
  dotnet build "$1" "${options[@]}"
}

# publish: the game as a player starts it, compiled ahead, into artifacts/play.
publish() {
  unless_built play quickly dotnet publish src/Game -c Release --use-current-runtime --self-contained false -p:PublishReadyToRun=true -p:PublishDir=../../artifacts/play/ -v quiet
}

# format check|format [FILE...]: the formatter that lays out all lines; its version is pinned in .config/dotnet-tools.json.
format() {
  unless_done tools "$(find .config/dotnet-tools.json -newer artifacts/built/tools 2> /dev/null || true)" dotnet tool restore
  dotnet csharpier "$1" "${@:2}"
}

restore() {
  unless_done packages "$(find src tools tests . -maxdepth 2 \( -name '*.csproj' -o -name '*.props' \) -newer artifacts/built/packages -print -quit 2> /dev/null || true)" \
    quickly dotnet restore Viruzurive.slnx
}

# The build tools run briefly and many times: what a long run gains from careful compiling they only pay for.
quickly() {
  DOTNET_TieredPGO=0 "$@"
}

unless_built() {
  local stamp="artifacts/built/${1//\//-}" places=(src tools)
  [ "$1" = tests ] && places+=(tests)
  shift
  unless_done "$(basename "$stamp")" "$(find "${places[@]}" ./*.props ./*.txt .editorconfig -newer "$stamp" -print -quit 2> /dev/null || true)" "$@"
}

# unless_done STAMP WHAT-CHANGED COMMAND...: nothing to do while the stamp exists and nothing has changed. Else it says what stands in $while_busy.
unless_done() {
  local stamp="artifacts/built/$1" changed=$2
  shift 2
  if [ -e "$stamp" ] && [ -z "$changed" ]; then return; fi
  [ -z "${while_busy:-}" ] || echo "$while_busy" >&2
  while_busy=
  mkdir -p artifacts/built
  # A build that was cut off leaves empty files, which the next one would take for finished.
  find artifacts -name '*.json' -empty -delete
  touch "$stamp.started"
  if ! "$@" > "$stamp.log" 2>&1; then
    grep -E 'error|Error' "$stamp.log" | sort -u | head -n 40 >&2
    exit 1
  fi
  mv "$stamp.started" "$stamp"
}
