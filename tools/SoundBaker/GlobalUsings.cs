global using System.Numerics;
global using Pelorin.Audio;
global using Pelorin.Faults;
global using Pelorin.SoundBaker.Instruments;
global using Pelorin.SoundBaker.Synthesis;
global using static Pelorin.SoundBaker.Synthesis.Envelopes;
global using static Pelorin.SoundBaker.Synthesis.Tuning;
