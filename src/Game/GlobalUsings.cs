global using System.Numerics;
global using Vostrel.Engine;
global using Vostrel.Engine.Logging;
