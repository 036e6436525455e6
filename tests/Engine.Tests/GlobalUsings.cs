global using System.Numerics;
global using Vostrel.Engine.Logging;
